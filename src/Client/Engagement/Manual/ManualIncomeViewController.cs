/*
 * Pairs an empty view with the page that ManualIncomeLayout builds.
 */
namespace EmberAndOath.Client;

public sealed class ManualIncomeView : View;

public sealed class ManualIncomeViewController() : UIViewController<ManualIncomeView>(ManualIncomeLayout.Build);
