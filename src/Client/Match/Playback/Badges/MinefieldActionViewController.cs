using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Lays mines around a territory. Other teams only see the card, and only if the territory isn't hidden by fog.</summary>
public sealed class MinefieldActionViewController : BadgeViewController<MinefieldAction>
{
    private const float SECRET_SECONDS = 2;

    private static readonly SoundClip minefieldDeployAudioClip = ActionStage.Sound("MINEFIELD_DEPLOY");

    protected override SoundClip AudioClip => minefieldDeployAudioClip;

    protected override (Sprite? Picture, int Count) Brings => (Card.Type.GetSprite(), 6);

    protected override Nation? CardKeepsClearOf => IsSecret ? null : Target;

    private bool IsSecret => !Game.HasTeamPov(Actor.TeamId);

    protected override IEnumerator _Approach()
    {
        if (!IsSecret)
            yield return base._Approach();
    }

    protected override IEnumerator _Show() => IsSecret ? _LayInSecret() : base._Show();

    private IEnumerator _LayInSecret()
    {
        yield return Wait.Seconds(SECRET_SECONDS);
        yield return _Land();
    }
}
