using System.Collections;

namespace EmberAndOath.Client;

/// <summary>A card that brings troops. They are in the match at once, and on the chip when the badge lands there.</summary>
public abstract class NewTroopsViewController<TAction> : BadgeViewController<TAction> where TAction : TerritoryCardAction
{
    /// <summary>How many were meant to come, and how many of them didn't.</summary>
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
