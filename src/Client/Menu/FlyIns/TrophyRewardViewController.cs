/*
 * Counts a trophy label up while trophies fly to it: the count starts at the final number minus
 * the amount, each arrival adds one step, and ShowFinal sets the exact final number.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets trophies fly to their counter. Not used at present.</summary>
public sealed class TrophyRewardViewController() : RewardFlyIn("trophy")
{
    public required Label trophyLabel;

    private int trophies, finalTrophies;

    public void ShowTrophyReward(int amount, int final, Vector3 startPos, Vector3 endPos, SceneObject container, int itemCount)
    {
        finalTrophies = final;
        Show(final - amount);
        Fly(amount, startPos, endPos, container, itemCount, TrophyReachedDestination);
    }

    public void TrophyReachedDestination(RewardItemAnimType rewardItemAnimType) => Show(trophies + stepAmount);

    protected override void ShowFinal() => Show(finalTrophies);

    /// <summary>
    /// Stores the number as well as showing it, since the next arrival adds its step to trophies.
    /// </summary>
    private void Show(int shown)
    {
        trophies = shown;
        trophyLabel.Text = Formats.Number(shown);
    }
}
