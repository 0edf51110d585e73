/*
 * Shows one item of a bundle on its ground, under a name ribbon, a change button and a hidden
 * stamp, and plays the effect of claiming it. BundleViewController calls Reset on each part when
 * the pop-up opens, and ShowClaimed on one after the other once the claim has succeeded. What
 * changeButton does is up to the controller, which attaches its own handler.
 */
namespace EmberAndOath.Client;

/// <summary>One of the things in a bundle, with its name. It has a button if the player can choose another one.</summary>
public sealed class BundlePart : Widget
{
    public const string CLAIMED = "claimed";

    public readonly AnimController animController;

    public readonly EmberButton changeButton = new()
    {
        Text = Localization.Say(LocKey.CHANGE), Symbol = "Repeat", Kind = ButtonKind.IRON, Place = Place.At(Spot.BOTTOM, 0, 150, 440, 120),
    };

    public readonly Ribbon nameRibbon = new() { IsOwn = true, TextSize = 62, Place = Place.At(Spot.BOTTOM, 0, 310, 640, 140) };

    private readonly TakenStamp stamp = new() { Radius = 110, Place = Place.At(Spot.CENTRE, 150, 20), Active = false };

    /// <param name="ground">Stands behind the picture, such as a cloth or a plinth.</param>
    public BundlePart(LocKey name, float width, Widget ground, Widget picture)
    {
        Width = width;
        nameRibbon.Text = Localization.Say(name);
        // The ground comes first and the stamp last, so that the stamp lies over the rest.
        Children = [ground, picture, nameRibbon, changeButton, stamp];
        animController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(CLAIMED)
                {
                    // Only the picture is scaled; its ground, ribbon and stamp keep their size.
                    new ScaleAnim
                    {
                        targetTransform = picture.Transform, fromScale = 1, toScale = 1.2f, duration = Motion.SLOW,
                        curve = Motion.ThereAndBack,
                    },
                },
            },
        });
    }

    public void Reset(bool canBeChanged)
    {
        // The same part is used again at the next opening, so a stamp left by an earlier claim has
        // to go.
        stamp.Active = false;
        changeButton.Active = canBeChanged;
    }

    public void ShowClaimed()
    {
        changeButton.Active = false;
        stamp.Stamp();
        SoundController.Instance.PlayClip(SFX.CHEST_ITEM_SHOW);
        animController.PlayAnimation(CLAIMED, null, animationFromCurrentState: true, disableOnFinish: false);
    }
}
