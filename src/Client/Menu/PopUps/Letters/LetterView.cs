/*
 * Shows one letter on a sheet of paper, with an optional gift and one button. Build creates the
 * widgets, and Show fills them and fits the paper to the text. The paper grows with the text up to
 * a limit, beyond which the text scrolls.
 */
namespace EmberAndOath.Client;

/// <summary>A message to the player, with the gift that comes with it.</summary>
public sealed class LetterView : View
{
    private const float WIDTH = 2100, INNER = WIDTH - 2 * Panel.MARGIN, MARGIN = 80, LOWEST = 420, HIGHEST = 1100, HIGHEST_WITH_GIFT = 940;

    public Modal frame = null!;
    public Caption contentLabel = null!;
    public RewardStand giftGo = null!;
    public EmberButton dismissButton = null!;

    private Paper paper = null!;
    private ScrollList text = null!;

    public static Modal Build(LetterView view)
    {
        view.contentLabel = new Caption { Format = TextStyle.Body(62, 500).In(Palette.PAPER_INK).Centred with { Wrap = true, MinSize = 0 } };
        view.text = new ScrollList(new Column { Across = Align.STRETCH, Children = [view.contentLabel] }) { Fades = false };
        view.paper = new Paper
        {
            Width = INNER,
            Children =
            [
                view.text,
                new Seal { Kind = SealKind.SWORN, Symbol = "Flame", Radius = 84, Touchable = false, Place = Place.At(Spot.BOTTOM_RIGHT, -20, -40) },
            ],
        };
        return view.frame = new Modal(view)
        {
            PanelWidth = WIDTH,
            Content =
            [
                view.paper,
                view.giftGo = new RewardStand { Size = 380, Touchable = false, Reward = RewardState.READY, prize = { Chest = ChestType.GIFT } },
                view.dismissButton = new EmberButton { Glow = 60, Width = 720, Height = 168, Behaviours = [new EnterKey()] },
            ],
        };
    }

    /// <param name="content">The unprepared text. If it isn't translated, it keeps its own reading direction.</param>
    public void Show(LocKey title, string content, bool hasGift)
    {
        frame.Title = Localization.Say(title);
        contentLabel.ShowInOwnDirection(content);
        giftGo.Active = hasGift;
        dismissButton.Text = Localization.Say(hasGift ? LocKey.CLAIM : LocKey.NOTIFICATION_DISMISS);

        // Measures the text set above, so the content must be assigned first. The width leaves out
        // both margins and two bar widths; change it together with the insets of text.Place.
        float needed = MathF.Ceiling(contentLabel.GetPreferredSize(INNER - 2 * MARGIN - 2 * ScrollList.BAR_WIDTH).Y);
        // A text 200 high asks for 360 and gets the lowest height, 420. One 1500 high is held at
        // 1100, or at 940 with a gift.
        paper.Height = Math.Clamp(needed + 2 * MARGIN, LOWEST, hasGift ? HIGHEST_WITH_GIFT : HIGHEST);
        // Centres a short text and keeps the margin for a long one: a text 200 high gets (420 -
        // 200) / 2 - 4 = 106, and one 1500 high gets 80 - 4 = 76.
        float above = MathF.Max(MARGIN, (paper.Height - needed) / 2) - 4;
        text.Place = Place.Fill(MARGIN + ScrollList.BAR_WIDTH, above, MARGIN, above);
        text.ScrollToStart();
    }
}
