using System.Collections;

namespace EmberAndOath.Client;

/// <summary>Plays a card that brings troops. The action is applied at once, but the chip only changes when the badge has landed.</summary>
public abstract class NewTroopsViewController<TAction> : BadgeViewController<TAction> where TAction : TerritoryCardAction
{
    /// <summary>How many troops the card brings, and how many of them are lost to sabotage.</summary>
    protected abstract (int Troops, int Deducted) Gain { get; }

    protected override bool FollowsChip => true;

    protected override IEnumerator _AnimatePreview()
    {
        Stage.ShowTroops(Target);
        yield break;
    }

    protected override IEnumerator _Show()
    {
        ExecuteAction(Game);
        yield return base._Show();
    }

    protected override IEnumerator _Land()
    {
        SoundController.Instance.PlayClip(SFX.PLACE_TROOP);
        Stage.ShowTroops(Target);
        View.PulseTroopLabel();
        yield return Stage.ShowChange(Target, Gain.Troops, Actor, Gain.Deducted, number => number.Side *= 2);
    }
}
