using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Shows a short message beside something that the player has clicked, but can't use yet.</summary>
public static class LockHint
{
    private const float SECONDS = 2, WIDEST = 1500;

    public static void Show(LocKey text, Widget beside, TooltipSide side) => Show(Localization.Say(text), beside, side);

    public static void Show(string text, Widget beside, TooltipSide side, Vector2 offset = default) =>
        UIBalloonHelpViewController.Instance.ShowHint(text, beside, side, SECONDS, WIDEST, offset);
}
