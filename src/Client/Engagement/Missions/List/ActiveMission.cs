/*
 * Draws a mission on its scroll: picture, title, progress, rewards and one button. The constructor
 * arranges the widgets once, and Show fills them from a slot, again and again as the list is
 * refreshed or the widget is reused for another slot. Whether the slot is ready to claim decides
 * the glow, the colour of the bar and which button is visible. The clicks are connected in
 * MissionListView.BuildItem.
 */
namespace EmberAndOath.Client;

/// <summary>An active mission, with its goal, progress and reward.</summary>
public sealed class ActiveMission : Widget
{
    public readonly EmberButton claimButtonGo = new()
    {
        Text = Localization.Say(LocKey.CLAIM), Glow = 50, Place = Place.Bottom(180, 100, 96, 100),
    };
    public readonly EmberButton changeButtonGo = new() { Place = Place.Bottom(140, 150, 116, 150) };

    private readonly MissionScroll scroll = new();
    private readonly Stage stage = new() { Bite = 30, Place = Place.Top(500, 64, 90, 64) };
    private readonly Image picture = new() { KeepsAspect = true, Touchable = false, Place = Place.Centre(440, 440) };
    private readonly Caption titleLabel = new()
    {
        Format = TextStyle.Display(68).In(Palette.PAPER_INK).Centred with { Wrap = true }, Place = Place.Top(236, 60, 618, 60),
    };
    private readonly ProgressBar progressBarFill = new() { Place = Place.Top(72, 80, 880, 80) };
    private readonly PictureCount tokensLabel = new(100, "token") { TextColor = Palette.PAPER_INK };
    private readonly Label xpLabel = new() { Format = TextStyle.PANEL_TITLE.In(Palette.VERDIGRIS.Dark) };
    /// <summary>
    /// The type whose picture is set at the moment, null before the first Show.
    /// </summary>
    private MissionType? shownType;

    public ActiveMission()
    {
        Place = Place.Fill();
        stage.AddChild(picture);
        var rewards = new Caption { Text = Localization.Say(LocKey.MISSION_REWARDS), Format = TextStyle.BODY.In(Palette.PAPER_QUIET) };
        Children =
        [
            scroll, stage, titleLabel, progressBarFill,
            new Row { Along = Align.CENTRE, Spacing = 32, Place = Place.Top(130, 50, 990, 50), Children = [rewards, tokensLabel, xpLabel] },
            claimButtonGo, changeButtonGo,
        ];
    }

    /// <param name="changeCost">In diamonds. Null if the next change is free.</param>
    public void Show(MissionSlot slot, int? changeCost, bool showsXp)
    {
        Mission mission = slot.mission;
        // Show runs every second while the list is open, so picture and tone are looked up only
        // when the type has changed.
        if (shownType != mission.type)
        {
            shownType = mission.type;
            (picture.Sprite, stage.Tone) = MissionPictures.Of(mission.type);
        }

        titleLabel.Text = Localization.Prepare(mission.type.GetTitle());
        tokensLabel.Count = mission.tokens;
        xpLabel.Active = showsXp;
        xpLabel.Text = Formats.Write($"XP {mission.xp}");

        int progress = slot.GetProgress();
        int goal = mission.type.GetMissionGoal();
        // The cast keeps this from being an integer division, which would give 0 until the goal is
        // reached. The bar stops at full while the text keeps the real count: 7 of 5 fills the bar
        // and reads "7 / 5".
        progressBarFill.Share = Math.Min(1, (float)progress / goal);
        progressBarFill.Text = Formats.Write($"{progress} / {goal}");

        bool isReady = slot.ReadyToClaim;
        progressBarFill.Kind = isReady ? ProgressKind.READY : ProgressKind.EMBER;
        scroll.IsReady = isReady;
        stage.IsReady = isReady;
        // Exactly one of the two buttons is visible: a finished mission can be claimed but not
        // changed.
        claimButtonGo.Active = isReady;

        changeButtonGo.Active = !isReady;
        // A null cost means a free change, with a plain button and no price. Otherwise the button
        // is green and names the cost in diamonds.
        changeButtonGo.Kind = changeCost is null ? ButtonKind.IRON : ButtonKind.VERDIGRIS;
        changeButtonGo.Text = changeCost is { } cost ? MissionSlotItem.WithPrice(LocKey.CHANGE, cost) : Localization.Say(LocKey.CHANGE);
    }
}
