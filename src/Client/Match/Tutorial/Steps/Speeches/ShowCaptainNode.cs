using System.Collections;
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>The captain says something. Unless he waits for a tap, he stays while the next steps run.</summary>
public sealed class ShowCaptainNode : TutorialNode
{
    private const float BLINK_PAUSE = 2.4f;
    private const int BLINKS = 4;

    public Vector2 position;

    /// <summary>The continents whose names are shown on the map while he speaks.</summary>
    public int[] continentsSpokenOf = [];
    public bool catchClicks, showTapToContinue, useCutout = true, resetCutout = true;

    // The player goes on planning while the captain stands there, so his energy must stay visible as well.
    protected override IReadOnlyList<Func<SKRect>> Subjects =>
        [.. base.Subjects, () => OnScreen.Find(Match.CardDeckView.GetEnergyLabelContainer())];

    protected override IEnumerator Run()
    {
        yield return UntilRoundIsOpen();
        if (useCutout)
            Cutout.Show();
        if (useCutout && resetCutout)
            Cutout.SetCutout(Vector2.Zero, Vector2.Zero);
        Captain.ShowCaptain(Text!, position with { Y = position.Y * ScreenHelper.GetResolutionScaleFactor() },
            hideOnClick: !IsFollowedBy<ShowCaptainNode>(), catchClicks, showTapToContinue, Subjects);
        Match.StartRoutine(PointOutLand([.. continentsSpokenOf.Select(Match.GetContinentViewController)]));
        if (catchClicks)
            yield return UntilTapped(Captain.Clicked);
    }

    // Lets the territories that the captain speaks of blink, one continent after the other.
    private IEnumerator PointOutLand(ContinentViewController[] continents)
    {
        int[][] groups = continents.Length == 0 ? [landSpokenOf]
            : [.. continents.Select(view => view.continent!.Nations.Select(nation => nation.NationId).ToArray())];
        int[] named = [.. groups.SelectMany(group => group)];
        Tutorial.namedLand = named;
        Array.ForEach(continents, view => view.ShowTag());
        for (int blink = 0; blink < BLINKS && IsSpeaking(); blink++)
        {
            foreach (int id in groups[blink % groups.Length].Except((Match.ActiveTool as PlaceTroopTutorialTool)?.Step?.nationIds ?? []))
                Match.mapViewController.GetNationViewController(id)!.BlinkLight(looped: false, fast: false);
            yield return Wait.Seconds(BLINK_PAUSE);
        }

        yield return Wait.While(IsSpeaking);
        if (!Match.MapInfoMode)
            Array.ForEach(continents, view => view.HideTag());

        // The next step may let the captain stay and speak of other territories.
        bool IsSpeaking() => Captain.IsVisible() && Tutorial.namedLand == named;
    }
}
