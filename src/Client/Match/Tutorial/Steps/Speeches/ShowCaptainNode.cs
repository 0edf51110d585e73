using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The captain says something. Unless he waits for a tap, he stays while the next steps run.</summary>
public sealed class ShowCaptainNode : TutorialNode
{
    public Vector2 position;
    public bool catchClicks, showTapToContinue, useCutout = true, resetCutout = true;

    protected override IEnumerator Run()
    {
        yield return UntilRoundIsOpen();
        if (useCutout)
            Cutout.Show();
        if (useCutout && resetCutout)
            Cutout.SetCutout(Vector2.Zero, Vector2.Zero);
        Captain.ShowCaptain(Text!, position with { Y = position.Y * ScreenHelper.GetResolutionScaleFactor() },
            hideOnClick: !IsFollowedBy<ShowCaptainNode>(), catchClicks, showTapToContinue);
        if (catchClicks)
            yield return UntilTapped(Captain.Clicked);
    }
}
