/*
 * Plays the sound and movement of an upgrade on a card that belongs to the caller. Play starts the
 * first sparks and the two strikes together, and the second sparks one beat later. When the
 * strikes end, the large glitter plays and the card pulses.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The animation of an upgrade: the card is struck twice, and glitters at the third beat of the sound.</summary>
public sealed class UpgradeEffect : Widget
{
    private const string UPGRADE = "upgrade";
    private const float BEAT = 0.28f;

    private readonly Glitter glitter = new() { Place = Place.Centre(2400, 2400), Light = Palette.VERDIGRIS };
    private readonly Glitter[] sparks = [new() { Place = Place.Centre(1500, 1500) }, new() { Place = Place.Centre(1900, 1900) }];
    private readonly AnimController upgradeCardAnimController;
    private readonly Widget card;

    public UpgradeEffect(Widget card)
    {
        this.card = card;
        Place = Place.Fill();
        foreach (Glitter each in (Glitter[])[.. sparks, glitter])
            AddChild(each);
        upgradeCardAnimController = SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(UPGRADE)
                {
                    new PlaySFXAnim { sfx = nameof(SFX.CARD_UPGRADE) },
                    new StepAnim(BEAT, share => Strike(share, degrees: 4)),
                    new StepAnim(BEAT, share => Strike(share, degrees: -6)) { delay = BEAT },
                },
                Motion.Pulse(card.Transform),
            },
        });
    }

    /// <summary>
    /// The closing pulse runs on the same controller but doesn't count, so this turns false once
    /// the strikes are over.
    /// </summary>
    public bool IsAnimating => upgradeCardAnimController is { IsPlaying: true, LastAnimation: UPGRADE };

    public void Play()
    {
        sparks[0].Play();
        StartRoutine(Routines.After(BEAT, sparks[1].Play));
        upgradeCardAnimController.Play(UPGRADE, () =>
        {
            glitter.Play();
            upgradeCardAnimController.Play(AnimConstants.PulseKey);
        });
    }

    /// <summary>
    /// Disabling can interrupt a strike, so this puts the card back to full size and no tilt.
    /// </summary>
    protected override void OnDisable() => Strike(1, 0);

    private void Strike(float share, float degrees)
    {
        // The force falls from 1 to 0, quickly at first. With 4 degrees, share 0 gives scale 0.9
        // and tilt 4, share 0.5 gives 0.975 and 1, and share 1 gives the resting card.
        float force = (1 - share) * (1 - share);
        card.Transform.LocalScale = new Vector3(1 - 0.1f * force);
        card.Transform.LocalEuler = new Vector3(0, 0, degrees * force);
    }
}
