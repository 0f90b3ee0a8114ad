import { getTNEConfig } from './tneConfig';

test("what the firm's configuration lacks is as usual", () => {
  const tneConfig = {
    isCostCenter: { Visible: true },
    Visa: null,
    AdvanceRequired: 'no',
    SplitWith: { Visible: true },
    MultipleWorkFlow: { uniqueTravelTypes: {}, uniqueExpenseTypes: [{ id: 707, module: 'ExpenseRequestParts' }] },
  };
  const config = getTNEConfig({ tneConfig });
  expect(config.isCostCenter).toEqual({
    Label: 'Cost Center',
    FieldName: 'isCostCenter',
    Visible: true,
    showProjectCodes: false,
  });
  expect([config.Visa.Validations.Required, config.AdvanceRequired.Visible, config.SplitWith.Visible]).toEqual([
    true,
    true,
    true,
  ]);
  expect(config.MultipleWorkFlow.uniqueTravelTypes).toEqual([]);
  expect(config.MultipleWorkFlow.uniqueExpenseTypes[0].module).toBe('ExpenseRequestParts');
  expect(getTNEConfig({ tneConfig })).toBe(config);
  expect(getTNEConfig().SplitWith.Visible).toBe(false);
});
