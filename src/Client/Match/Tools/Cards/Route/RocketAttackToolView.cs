namespace EmberAndOath.Client;

public sealed class RocketAttackToolView : GenericToolView
{
    private readonly ToolSlot launcherSlot = new("Territory") { Touchable = false }, targetSlot = new("Target") { Touchable = false };

    protected override Widget[] Details => [launcherSlot, targetSlot];

    /// <summary>Shows the names of both territories; null for one that isn't chosen yet.</summary>
    public void SetTargetAndLauncher(string? target, string? launcher)
    {
        launcherSlot.Show(launcher, isNext: launcher is null);
        targetSlot.Show(target, isNext: launcher is not null && target is null);
        confirmButton.Interactable = target is not null;
    }
}
