using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Plays a card whose picture appears in the middle of the view and then flies to its target territory.</summary>
public abstract class BadgeViewController<TAction> : CardActionViewController<TAction> where TAction : TerritoryCardAction
{
    private const float READING_SECONDS = 1, FLIGHT_SECONDS = 0.5f, FINAL_SCALE = 0.084f;

    protected Nation Target => Move.GetTarget(Game);

    protected NationViewController View => Stage.ViewOf(Target);

    /// <summary>Played when the badge appears.</summary>
    protected virtual SoundClip? AudioClip => null;

    /// <summary>The picture that appears on the territory when the badge has landed, and how often.</summary>
    protected virtual (Sprite? Picture, int Count) Brings => (Card.Type.GetSprite(), 1);

    /// <summary>Whether the badge adjusts its course when the player zooms during its flight, which moves the chip.</summary>
    protected virtual bool FollowsChip => false;

    protected override IEnumerator _Show()
    {
        if (AudioClip is { } clip)
            ActionStage.Play(clip);
        Stage.Light(Target);
        Stage.Mark(Target, Action is OwnTerritoryCardAction ? TerritoryMarkType.SELECTED : TerritoryMarkType.TARGET);
        FlyingBadge icon = Stage.Add(new FlyingBadge { Owner = Actor, Picture = Card.Type.GetSprite() }, Stage.Middle);
        yield return Wait.Seconds(READING_SECONDS);

        Vector3 place = View.GetTroopPosition();
        yield return icon._Animate(FollowsChip ? View.GetTroopPosition : () => place, FLIGHT_SECONDS, FINAL_SCALE);
        Stage.Leave(new Arrival { Owner = Actor, Picture = Brings.Picture, Count = Brings.Count }, View.GetTroopPosition());
        yield return _Land();
    }

    /// <summary>The badge has landed. By default this applies the action and shows its icon on the territory.</summary>
    protected virtual IEnumerator _Land()
    {
        ExecuteAction(Game);
        View.UpdateIcons();
        yield break;
    }
}
