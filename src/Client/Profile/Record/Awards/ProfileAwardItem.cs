/*
 * Fills a pooled tile with one award: texts, tone, icon, and a league medal or clan shield for the
 * two kinds of season. Tiles are reused, so Initialize sets or hides each part again, whatever the
 * tile showed before. The clan shield comes later through a callback, which uses the award field
 * to check that the tile still shows the award it was asked for. An award of the local user that
 * is not yet in SeenAwards glows.
 */
namespace EmberAndOath.Client;

/// <summary>An award on a stage, whose colour depends on the position.</summary>
public sealed class ProfileAwardItem : Stage, IPoolObject<UserAward>
{
    public const float WIDTH = 820, HEIGHT = 760;

    /// <summary>
    /// Indexed by position counted from 0; the last tone serves all places after the third.
    /// </summary>
    private static readonly StageTone[] positionColors = [StageTone.OCHRE, StageTone.BLUE, StageTone.WAX, StageTone.SOOT];

    private readonly Caption titleLabel = new() { Format = TextStyle.PANEL_TITLE.Centred.Outlined(5), Place = Place.Top(90, 60, 44, 60) };
    private readonly Caption subtitleLabel = new() { Format = TextStyle.SMALL.Centred.Outlined(4), Place = Place.Top(56, 60, 126, 60) };
    private readonly ReadyGlow newParticleEffect = new() { Place = Place.At(Spot.CENTRE, 0, -30, 640, 640) };
    private readonly Image icon = new() { KeepsAspect = true, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -24, 340, 340) };
    private readonly Medal leagueMedal = new() { Place = Place.At(Spot.CENTRE, 200, 60, 170, 170) };
    private readonly ClanShieldView clanShieldView = new() { Size = 170, Place = Place.At(Spot.CENTRE, 200, 60) };
    private readonly Ribbon informationLabel = new() { IsOwn = true, Place = Place.Bottom(108, 70, 116, 70) };
    private readonly Label timeLabel = new() { Format = TextStyle.SMALL.In(Palette.TEXT_QUIET).Centred, Place = Place.Bottom(64, 60, 40, 60) };
    /// <summary>
    /// The award shown now, null before the first Initialize. LoadShield compares it with the award
    /// it asked for.
    /// </summary>
    private UserAward? award;

    public ProfileAwardItem() =>
        Children = [newParticleEffect, icon, leagueMedal, clanShieldView, titleLabel, subtitleLabel, informationLabel, timeLabel];

    /// <summary>
    /// Positions 0, 1 and 2 have their own tones; 3, 12 or -1 all give SOOT.
    /// </summary>
    public static StageTone GetPositionColor(int position) => positionColors[position is >= 0 and < 3 ? position : 3];

    public void Initialize(UserAward userAward)
    {
        award = userAward;
        AwardType type = userAward.awardType;
        bool isKnown = type > AwardType.UNSUPPORTED;
        (string title, string subtitle, string place) = AwardTexts.Of(userAward);
        titleLabel.Text = Localization.Prepare(title);
        subtitleLabel.Text = Localization.Prepare(subtitle);
        informationLabel.Text = Localization.Prepare(place);
        informationLabel.Active = place.Length > 0;
        timeLabel.Text = Formats.Date(userAward.creationDate);
        // An unknown type passes -1, because a missing position would be read as 0 and give the
        // tile the tone of a winner.
        Tone = GetPositionColor(isKnown ? AwardTexts.NumberOf(userAward, "position") : -1);
        icon.Sprite = (isKnown ? type : AwardType.SEASON).GetSprite();

        leagueMedal.Active = type == AwardType.SEASON;
        if (leagueMedal.Active)
            leagueMedal.Sprite = LeagueUtils.GetLeagueIcon(AwardTexts.NumberOf(userAward, "group"));
        // Hidden before the request, so that the shield of an earlier award doesn't stay while the
        // clan loads or if loading fails.
        clanShieldView.Active = false;
        if (type == AwardType.CLAN_SEASON)
            LoadShield(userAward);

        ShowAsNew(userAward.userId == InformationController.LocalUserId && !SeenAwards.Contains(userAward));
    }

    private void LoadShield(UserAward asked) => ClanService.GetClan($"{asked.metadata["clanId"]}", (result, clanInfo) =>
    {
        // By the time of the answer the tile may be destroyed or show another award, and the
        // shield would then land on the wrong one.
        if (result != ClanServiceResult.SUCCESS || IsDestroyed || award != asked)
            return;

        clanShieldView.Active = true;
        clanShieldView.Initialize(clanInfo!.clan);
    });

    private void ShowAsNew(bool isNew)
    {
        const float SHINE_SECONDS = 1.4f;
        IsReady = newParticleEffect.Active = isNew;
        // The running sweep must end before Shine is reset, or it would go on writing to the icon
        // of the next award. An inactive tile still gets its glow, but no sweep.
        StopAllRoutines();
        icon.Shine = 0;
        if (isNew && IsActiveAndEnabled)
            StartRoutine(Routines.Over(SHINE_SECONDS, share => icon.Shine = share));
    }
}
