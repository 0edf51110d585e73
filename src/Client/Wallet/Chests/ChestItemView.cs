/*
 * Brings a single item in and out: its picture flies in an arc from the chest to its place, and on
 * landing the glitter starts and the description fades in. One controller handles the picture and
 * another the description, so both can leave at the same time. Show fills and activates the two
 * children; Hide plays both exits and ends in Clear, which switches the children off. Clear can
 * also be called directly to empty the view without animation.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The item that has just left the chest. It flies to the middle, and its description appears beside it.</summary>
public sealed class ChestItemView : Widget
{
    private const string SHOW = "showReward", HIDE = "hideReward", NEW_CARD = "newCard";
    private const string SHOW_DETAIL = "showRewardDetail", HIDE_DETAIL = "hideRewardDetail";
    private const float FLIGHT_SECONDS = 0.4f, COUNTING_SECONDS = 1, ARC = 420;

    public readonly ChestItemPicture picture = new() { Place = Place.Centre(0, 0) };
    public readonly ChestItemDetail detail = new() { Place = Place.At(Spot.RIGHT, 110, OpenChestLayout.ITEM_Y, 960, 900) };

    private readonly Glitter burst = new() { Place = Place.At(Spot.CENTRE, OpenChestLayout.ITEM_X, OpenChestLayout.ITEM_Y, 3000, 3000) };
    private readonly AnimController rewardAnimationController, rewardDetailAnimationController;

    public ChestItemView()
    {
        AddChild(burst);
        AddChild(picture);
        AddChild(detail);

        // Both fades work on this one group, so hiding takes up the opacity that showing left.
        Group detailGroup = detail.SceneObject.Add(new Group());
        rewardAnimationController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(SHOW) { new PlaySFXAnim { sfx = nameof(SFX.CHEST_ITEM_SHOW) }, new StepAnim(FLIGHT_SECONDS, Fly) },
                new Anim(NEW_CARD) { new StepAnim(0.7f, Flourish) },
                new Anim(HIDE) { new ScaleAnim { targetTransform = picture.Transform, fromScale = 1, toScale = 0, duration = Motion.QUICK } },
            },
        });
        rewardDetailAnimationController = detail.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(SHOW_DETAIL)
                {
                    new FadeAnim { canvasGroup = detailGroup, duration = Motion.QUICK },
                    new LandingAnim { targetTransform = detail.Transform, fromScale = 0.7f },
                },
                new Anim(HIDE_DETAIL) { new FadeAnim { canvasGroup = detailGroup, fadeFrom = 1, fadeTo = 0, duration = Motion.QUICK } },
            },
        });
    }

    public void Clear()
    {
        // Jumps to the end of both exits before switching off. The picture is then at scale 0 and
        // the description transparent, so the description stays unseen when Show activates it
        // ahead of the landing.
        rewardAnimationController.PlayAnimationImmediate(HIDE);
        rewardDetailAnimationController.PlayAnimationImmediate(HIDE_DETAIL);
        picture.Active = false;
        detail.Active = false;
    }

    public void Show(ChestItem item, UserInfo user)
    {
        picture.Show(item, user);
        detail.Show(item);
        // The total already includes the chest's share, which is subtracted for the start: with
        // 250 coins, 50 of them from the chest, it counts from 200 to 250.
        if (item.Amount > 0)
            detail.total.Animate(item.TotalOf(user) - item.Amount, item.TotalOf(user), item.CountingSound, COUNTING_SECONDS);
        if (item.Kind == ChestItemKind.NEW_CARD)
            SoundController.Instance.PlayClip(SFX.CARD_UNLOCKED);

        // The rest waits for the landing. The flourish in particular sets the same scale and
        // rotation as the flight, so it must not run until the flight is over.
        rewardAnimationController.Play(SHOW, () =>
        {
            burst.Light = item.Light;
            // Set to null for items without a piece, or the glitter would still throw the last
            // item's coins.
            burst.Piece = item.Piece is null ? null : Artwork.Picture(item.Piece);
            burst.Play();
            rewardDetailAnimationController.Play(SHOW_DETAIL);
            if (item.Kind == ChestItemKind.NEW_CARD)
                rewardAnimationController.Play(NEW_CARD);
        });
    }

    /// <summary>Calls back after the animation. Further calls during the animation are ignored.</summary>
    public void Hide(Action then)
    {
        if (detail.Active)
            rewardDetailAnimationController.PlayAnimation(HIDE_DETAIL, null, animationFromCurrentState: true, disableOnFinish: false);

        // Starting from the current state lets an item that is still flying shrink from its
        // present size rather than from full size.
        rewardAnimationController.PlayAnimation(HIDE, () =>
        {
            // Comes before the callback, because the callback may show the next item in these same
            // widgets, and clearing afterwards would remove it.
            Clear();
            then();
        }, animationFromCurrentState: true, disableOnFinish: false);
    }

    private void Fly(float share)
    {
        // The layout counts y downwards and AnchoredPosition upwards, so both ends of the flight
        // are negated.
        var from = new Vector2(OpenChestLayout.CHEST_X, -OpenChestLayout.CHEST_Y);
        var to = new Vector2(OpenChestLayout.ITEM_X, -OpenChestLayout.ITEM_Y);
        picture.Rect.AnchoredPosition =
            Vector2.Lerp(from, to, Curve.Smooth.Evaluate(share)) + new Vector2(0, ARC * MathF.Sin(MathF.PI * share));
        picture.Transform.LocalScale = new Vector3(float.Lerp(0.15f, 1, share));
        // Starts tilted by 40 degrees and lands upright.
        picture.Transform.LocalEuler = new Vector3(0, 0, 40 * (1 - share));
    }

    private void Flourish(float share)
    {
        picture.Transform.LocalScale = new Vector3(1 + 0.16f * Motion.ThereAndBack.Evaluate(share));
        // The swinging dies out as the share nears 1, which leaves the card resting at -3 degrees.
        // The next flight ends at 0 again.
        picture.Transform.LocalEuler = new Vector3(0, 0, -3 * share + 7 * (1 - share) * MathF.Sin(share * 14));
    }
}
