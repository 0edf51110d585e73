using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Pictures of the first two things in a reward. The second one is smaller, in a corner of the first. There may be fewer.</summary>
public sealed class RewardIcons : Widget
{
    public readonly Image rewardIcon = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill() };
    public readonly Image rewardIcon2 = new() { Touchable = false, KeepsAspect = true, Place = Place.Fill() };

    public RewardIcons()
    {
        Children = [rewardIcon, rewardIcon2];
        rewardIcon2.Rect.SetAnchors(new Vector2(0.58f, -0.02f), new Vector2(1.18f, 0.58f), new Vector2(0.5f));
    }

    public void Show(GameEventReward reward)
    {
        List<Sprite?> sprites = reward.GetSprites();
        if (reward.colorType != ColorType.NONE)
            sprites[sprites.IndexOf(reward.colorType.GetSprite())] = ColorHexagon.PictureOf(reward.colorType);

        rewardIcon.Sprite = sprites.ElementAtOrDefault(0);
        rewardIcon.Active = rewardIcon.Sprite is not null;
        rewardIcon2.Sprite = sprites.ElementAtOrDefault(1);
        rewardIcon2.Active = rewardIcon2.Sprite is not null;
    }
}
