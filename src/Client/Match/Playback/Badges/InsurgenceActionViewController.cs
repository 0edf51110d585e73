/*
 * Replaces the inherited landing: the territory changes hands to nobody, and its connections are
 * redrawn once the conquest has had a second to show.
 */
using System.Collections;

namespace EmberAndOath.Client;

/// <summary>An uprising: fists appear on a territory, and it becomes neutral.</summary>
public sealed class InsurgenceActionViewController : BadgeViewController<InsurgenceAction>
{
    private const float PAUSE = 1;

    private static readonly SoundClip insurgenceAudioClip = ActionStage.Sound("INSURGENCE");

    protected override SoundClip AudioClip => insurgenceAudioClip;

    protected override (Sprite? Picture, int Count) Brings => (Card.Type.GetSprite(), 6);

    protected override bool FollowsChip => true;

    protected override IEnumerator _Land()
    {
        // Comes first, because the troops and the conquest shown below depend on the changed
        // match.
        ExecuteAction(Game);
        Stage.ShowTroops(Target);
        View.AnimateConquest(Stage.Parameters, fromConquest: null, newOwner: null, Move.Defender);
        yield return Wait.Seconds(PAUSE);
        View.UpdateConnections();
    }
}
