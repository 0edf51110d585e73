using System.Numerics;

namespace EmberAndOath.Client;

/// <param name="index">Its place among the event's rewards, from the least to the best.</param>
public sealed record GameEventRewardInfo(int index, GameEventReward reward, GameEventType gameEventType, bool highlight = false);

/// <summary>One of an event's rewards, standing on its step. A click shows a description.</summary>
public sealed class GameEventRewardItem : Button, IPoolObject<GameEventRewardInfo>
{
    private const int LAST_ON_THE_LEFT = 3, HIGHEST_STEP = 5;

    public readonly RewardIcons icons = new();
    public readonly RewardStep step = new();
    public readonly ReadyGlow glowParticleGo = new();

    private GameEventRewardInfo reward = null!;

    public GameEventRewardItem()
    {
        Touchable = true;
        Width = 0;
        Grow = 1;
        Children = [glowParticleGo, icons, step];
        SceneObject.Add(new PlayButtonSound { buttonStyle = PlayButtonSound.SOFT });
        onClick += ButtonClick_Info;
    }

    /// <summary>Whether rewards are given for places. Then a better place also earns the rewards of all worse ones.</summary>
    private bool IsForPlace => reward.gameEventType.HasSeries();

    public void Initialize(GameEventRewardInfo info)
    {
        reward = info;
        icons.Show(info.reward);
        step.Show(EventTexts.Merit(info.gameEventType, info.reward), IsForPlace ? info.reward.position : null);
        glowParticleGo.Active = info.highlight;

        int rise = IsForPlace ? Math.Min(info.index, HIGHEST_STEP) : 2;
        float height = 96 + 12 * rise, size = 164 + 14 * rise;
        step.Place = Place.Bottom(height);
        icons.Place = Place.At(Spot.BOTTOM, -8, height - 4, size, size);
        glowParticleGo.Place = Place.At(Spot.BOTTOM, 0, height - size / 2, 2 * size, 2 * size);
    }

    public void ButtonClick_Info()
    {
        string earlier = IsForPlace && reward.index > 0 ? $"{Localization.LocalizeKey(LocKey.PREVIOUS_REWARDS)} + " : "";
        TooltipSide side = reward.index <= LAST_ON_THE_LEFT ? TooltipSide.TOP : TooltipSide.TOP_LEFT;
        LockHint.Show(Localization.Prepare(earlier + reward.reward.GetDescription()), step, side, new Vector2(0, 80));
    }
}
