/*
 * Gives each portrait three balloons, each with an AnimController of its own, so that a hint, a
 * phrase and a face can be shown independently. Build calls AddBalloons, which creates these
 * controllers, so it has to run before anything is shown or stopped. ShowHint and ShowEmote fill a
 * balloon and start Tell, which opens it, waits and closes it. StopAnimations cuts this short when
 * the view is disabled or gets another player.
 */
using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The balloons that appear beside a portrait for a moment: an emote, a phrase or a hint.</summary>
public sealed partial class HeaderPlayerView
{
    private const float HINT_SECONDS = 3, EMOTE_SECONDS = 1.5f, ANIMATED_EMOTE_SECONDS = 2, EMOJI = 200, ANIMATED_EMOJI_SCALE = 2.4f;

    private readonly HelpBalloon hintLabel = new(), phraseLabel = new(), emojiBalloon = new() { Width = 290, Height = 270 };
    private readonly Image emojiImage = new() { KeepsAspect = true, Touchable = false, Place = Place.Centre(EMOJI, EMOJI) };
    /// <summary>
    /// Has no size of its own: it only marks the centre on which the animated face is placed.
    /// </summary>
    private readonly Box animatedEmojiParent = new() { Place = Place.Centre(0, 0) };
    private AnimController hintAnimController = null!, phraseAnimController = null!, emojiAnimController = null!;

    /// <param name="hint">As <see cref="Localization.Say"/> returns it.</param>
    public void ShowHint(string hint, float offset = 0)
    {
        hintLabel.Text = hint;
        // The offset is added to the resting place that AddBalloon chose, along x in a column and
        // along y in a row. Setting the position with each hint keeps an earlier offset from
        // lasting.
        hintLabel.Rect.AnchoredPosition = isVertical ? new Vector2(offset - HelpBalloon.REACH, 0) : new Vector2(0, offset - HelpBalloon.REACH);
        StartRoutine(Tell(hintAnimController, HINT_SECONDS));
    }

    /// <summary>
    /// An emote that is neither text nor icon shows nothing.
    /// </summary>
    public void ShowEmote(EmoteType emoteType)
    {
        if (emoteType.IsText())
        {
            phraseLabel.Text = Localization.Say(emoteType.GetLocKey());
            StartRoutine(Tell(phraseAnimController, EMOTE_SECONDS));
        }
        else if (emoteType.IsIcon())
        {
            ShowFace(emoteType);
            StartRoutine(Tell(emojiAnimController, emoteType.IsAnimated() ? ANIMATED_EMOTE_SECONDS : EMOTE_SECONDS));
        }
    }

    /// <summary>Hides all balloons at once, and the menu, which would point at another player than it speaks of.</summary>
    public void StopAnimations()
    {
        TooltipViewController.Instance.CloseBeside(piece.Rect);
        foreach (AnimController balloon in (AnimController[])[hintAnimController, phraseAnimController, emojiAnimController])
        {
            // The closed state is applied without playing, and the balloon's box then goes back to
            // inactive, as AddBalloon created it. Routines that still wait in Tell aren't stopped
            // here; Initialize does that first.
            balloon.PlayAnimationImmediate(AnimConstants.CloseKey);
            balloon.SceneObject.Active = false;
        }
    }

    private static IEnumerator Tell(AnimController balloon, float seconds)
    {
        balloon.In();
        yield return Wait.Seconds(seconds);
        balloon.Out();
    }

    private void ShowFace(EmoteType face)
    {
        // Exactly one of the two holders is active, as they share the same balloon.
        emojiImage.Active = !face.IsAnimated();
        animatedEmojiParent.Active = face.IsAnimated();
        if (!face.IsAnimated())
        {
            emojiImage.Sprite = face.GetSprite();
            return;
        }

        // A still face only hides the previous animated one, so it is removed here, before the
        // next is added. Otherwise the faces would pile up in the centre.
        foreach (SceneObject before in animatedEmojiParent.SceneObject.Children)
            before.Destroy();
        Widget moving = face.GetAnimatedIcon()!;
        moving.Place = Place.At(Spot.CENTRE);
        moving.Transform.LocalScale = new Vector3(ANIMATED_EMOJI_SCALE);
        animatedEmojiParent.AddChild(moving);
    }

    /// <summary>
    /// The balloons become children of the given box. Build passes the fader and not the piece, so
    /// they fade with the view but don't scale with the portrait.
    /// </summary>
    private void AddBalloons(Box parent)
    {
        emojiBalloon.AddChild(emojiImage);
        emojiBalloon.AddChild(animatedEmojiParent);
        hintAnimController = AddBalloon(parent, hintLabel);
        phraseAnimController = AddBalloon(parent, phraseLabel);
        emojiAnimController = AddBalloon(parent, emojiBalloon);
    }

    // The balloon stands towards the middle of the screen: at the left of a column, below a row.
    private AnimController AddBalloon(Box parent, HelpBalloon balloon)
    {
        balloon.Side = isVertical ? Spot.RIGHT : Spot.TOP;
        balloon.Place = isVertical ? Place.At(Spot.LEFT, -HelpBalloon.REACH, 0) : Place.At(Spot.BOTTOM, 0, -HelpBalloon.REACH);
        // The pivot lies on the edge next to the portrait, so a longer text makes the balloon grow
        // away from it instead of over it.
        balloon.Rect.Pivot = isVertical ? new Vector2(1, 0.5f) : new Vector2(0.5f, 1);
        var group = new Group();
        // The group covers only this balloon, so that its fading leaves the other two alone.
        var box = new Box { Place = Place.Fill(), Behaviours = [group], Children = [balloon], Active = false };
        parent.AddChild(box);
        return box.SceneObject.Add(Motion.PutDown(group, balloon.Transform));
    }
}
