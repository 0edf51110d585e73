/*
 * Builds the chat panel that slides in from the right and puts its widgets into the fields of the
 * view. Build makes the phrase buttons, then the panel that contains them, then an area behind it
 * that closes the chat when tapped. The emote grid starts without columns, so FitEmotes has to run
 * once the size of the deck is known.
 */
namespace EmberAndOath.Client;

internal static class InGameChatLayout
{
    private const float INNER = 1152, GAP = 24, EMOTE = 220, PHRASE = 130;

    public static Slide Build(InGameChatView view)
    {
        // Must come before BuildPanel, which reads these buttons. They keep the order of
        // phraseList, as the controller uses their index to find the phrase.
        view.phraseButtons = [.. InGameChatViewController.phraseList.Select(BuildPhrase)];
        var frame = new Slide(view, Spot.RIGHT) { Children = [BuildPanel(view)] };
        view.closeArea = frame.AddChild(new Dim { Strength = 0 });
        // Added last, the area would lie over the panel and catch its taps, so it is moved behind
        // it.
        view.closeArea.SceneObject.SetAsFirstSibling();
        return frame;
    }

    /// <summary>Sizes the emotes so that the usual number fills one row, and a VIP's number two.</summary>
    public static void FitEmotes(Grid grid, int count)
    {
        grid.Columns = count <= Constants.FREE_EMOTES_SLOTS ? Constants.FREE_EMOTES_SLOTS : Constants.VIP_EMOTES_SLOTS / 2;
        // There is one gap fewer than columns, hence the added GAP. Four columns give 1176 / 4 -
        // 24 = 270, and 4 * 270 + 3 * 24 is 1152 again.
        grid.CellWidth = (INNER + GAP) / grid.Columns - GAP;
    }

    // Beside the column of players, where the emotes appear.
    private static Column BuildPanel(InGameChatView view) => new()
    {
        Place = Place.At(Spot.TOP_RIGHT, 440, 560), Width = INNER + 2 * Panel.MARGIN, FitsHeight = true,
        Padding = new Edges(Panel.MARGIN), Spacing = 36, Across = Align.STRETCH,
        Children =
        [
            new Panel { Place = Place.Fill(), Sizing = { IsFree = true } },
            view.emoteContainer = new Grid { CellHeight = EMOTE, Spacing = GAP }.Pool(out view.emotePool, () => new InGameChatEmoteItem()),
            new Grid { Columns = 2, CellWidth = (INNER - GAP) / 2, CellHeight = PHRASE, Spacing = GAP, Children = [.. view.phraseButtons] },
            new Divider(),
            view.switches = new Row
            {
                Spacing = GAP, Height = 104,
                Children =
                [
                    view.muteButton = BuildSwitch(LocKey.EMOTES), view.muteSpectatorsButton = BuildSwitch(LocKey.CHAT_SPECTATORS),
                    view.muteVoiceButtonGo = new EmberButton { Symbol = "Microphone", Height = 104, Width = 150 },
                ],
            },
            view.closeButton = new RoundButton
            {
                Symbol = "Close", Radius = 54, Place = Place.At(Spot.TOP_RIGHT, -30, -30), Sizing = { IsFree = true },
            },
        ],
    };

    private static EmberButton BuildPhrase(EmoteType phrase) => new() { Text = Localization.Say(phrase.GetLocKey()), Kind = ButtonKind.IRON };

    /// <summary>
    /// Without a width of their own, the two switches grow to share what the microphone button
    /// leaves of the row.
    /// </summary>
    private static EmberButton BuildSwitch(LocKey text) => new() { Text = Localization.Say(text), Height = 104, Width = 0, Grow = 1 };
}
