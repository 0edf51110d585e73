/*
 * Pairs an empty view with the page that ManualRoundOrderLayout builds.
 */
namespace EmberAndOath.Client;

public sealed class ManualRoundOrderView : View;

public sealed class ManualRoundOrderViewController() : UIViewController<ManualRoundOrderView>(ManualRoundOrderLayout.Build);
