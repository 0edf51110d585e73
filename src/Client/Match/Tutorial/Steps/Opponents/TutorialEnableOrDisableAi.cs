/*
 * Switches all computer players of the match on or off together, as one flag says.
 */
namespace EmberAndOath.Client;

public sealed class TutorialEnableOrDisableAi : TutorialNode
{
    public bool enable;

    protected override void Act() =>
        Match.CpuPlayerControllers.ForEach(enable ? computer => computer.Enable() : computer => computer.Disable());
}
