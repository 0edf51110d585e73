/*
 * Shows the season rewards as a staircase that rises to the winner at the right. PLACES sets the
 * number of steps, and Build makes one label and one step for each of its items. Show fills in the
 * amounts later and needs the labels that Build stored.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

public sealed class SeasonInfoView : View
{
    private const float WIDTH = 2600;

    /// <summary>The last place for which each step stands, counted from 0, from the lowest step to the highest.</summary>
    private static readonly int[] PLACES = [99, 9, 2, 1, 0];

    public PictureCount[] rewardAmmountLabels = null!;

    public static Modal Build(SeasonInfoView view)
    {
        // The array is filled at once, so the labels placed on the steps are the same ones that
        // Show changes.
        view.rewardAmmountLabels = [.. PLACES.Select(_ => new PictureCount(104, "hardcurrency") { Width = 440 })];
        var steps = new Row
        {
            Place = Place.Fill(80, 60, 80, 70), Spacing = 20, Across = Align.STRETCH, Children = view.rewardAmmountLabels.Select(Step),
        };
        return new Modal(view)
        {
            Title = Localization.Say(LocKey.SEASON_INFO_TITLE),
            PanelWidth = WIDTH,
            Content =
            [
                new Stage
                {
                    Tone = StageTone.BLUE, Width = WIDTH - 2 * Panel.MARGIN, Height = 800, LightAt = new SKPoint(0.8f, 0.3f), Children = [steps],
                },
                new Caption
                {
                    Text = Localization.Say(LocKey.SEASON_INFO_DESCRIPTION), Format = TextStyle.Body(60, 500).Centred with { Wrap = true },
                },
            ],
        };
    }

    /// <param name="diamonds">The amounts, beginning with that of the winner. There may be fewer than steps.</param>
    public void Show(List<int> diamonds)
    {
        foreach ((int step, PictureCount label) in rewardAmmountLabels.Index())
        {
            // Steps rise towards the winner while the amounts begin with him, so the index is
            // reversed. With three amounts, step 4 takes entry 0 and step 2 takes entry 2, while
            // steps 0 and 1 hide their labels.
            int entry = rewardAmmountLabels.Length - 1 - step;
            label.Active = entry < diamonds.Count;
            label.label.Text = Formats.Number(diamonds.ElementAtOrDefault(entry));
        }
    }

    private static Column Step(PictureCount amount, int index)
    {
        // Heights run from 150 for the lowest step to 150 + 70 * 4 = 430 for the winner's.
        var step = new RewardStep { Height = 150 + 70 * index };
        step.Show(StringUtils.GetSeasonPositionText(PLACES[index]), PLACES[index]);
        amount.label.Format = amount.label.Format.Outlined(6);
        return new Column { Width = 0, Grow = 1, Along = Align.END, Across = Align.STRETCH, Spacing = 16, Children = [amount, step] };
    }
}
