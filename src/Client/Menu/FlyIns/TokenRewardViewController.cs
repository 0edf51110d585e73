/*
 * Plays the token fly-in after a match. ShowTokenReward sets both counters to their state before
 * the match and starts the flight, and TokenReachedDestination then raises the chest's count by
 * one step per call. OnLeft moves the available number from its old to its current value, and
 * ShowFinal writes the chest total from the record. The economy record is only read here; just the
 * displayed numbers move.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>Lets the tokens from a match fly from the available tokens into the battle chest. The records already contain the final numbers.</summary>
public sealed class TokenRewardViewController() : RewardFlyIn("token")
{
    private const float SOUND_PAUSE = 0.08f;

    public required Label tokensAvailableLabel;
    public required BattleChestView battleChestView;

    private int chestTokens, availableBefore;
    private double lastSoundTime;

    private static EconomyInfo Economy => InformationController.Instance.UserInfo.economyInfo;

    public void ShowTokenReward(int amount, Vector3 startPos, Vector3 endPos, SceneObject container, int itemCount)
    {
        availableBefore = PlayArea.TokensBeforeLastMatch;
        ShowAvailable(availableBefore);
        // The record already includes the reward, so it is taken off again: with 150 recorded and
        // 20 earned, the count starts at 130.
        chestTokens = Economy.battleChestTokens - amount;
        battleChestView.ShowTokens(chestTokens);
        Fly(amount, startPos, endPos, container, itemCount, TokenReachedDestination);
    }

    public void TokenReachedDestination(RewardItemAnimType rewardItemAnimType)
    {
        if (!IsAnimating)
            return;

        battleChestView.tokenParticles.Active = true;
        // Tokens that land within 0.08 of the last sound still count and pulse, but stay silent.
        if (GameTime.Now - lastSoundTime > SOUND_PAUSE)
        {
            SoundController.Instance.PlayClip(SFX.TOKEN);
            lastSoundTime = GameTime.Now;
        }

        battleChestView.tokenPulseAnimController.Play(AnimConstants.PulseKey);
        chestTokens += stepAmount;
        battleChestView.ShowTokens(chestTokens);
    }

    /// <summary>
    /// With 100 before and 80 now, a share of 0.25 shows 95; the cast drops any fraction.
    /// </summary>
    protected override void OnLeft(float share) =>
        ShowAvailable((int)float.Lerp(availableBefore, Economy.GetCurrentTokensAvailable(), share));

    protected override void ShowFinal() => battleChestView.ShowTokens(Economy.battleChestTokens);

    protected override void Clear()
    {
        battleChestView.tokenParticles.Active = false;
        base.Clear();
    }

    private void ShowAvailable(int tokens) =>
        tokensAvailableLabel.Text = Formats.Write($"{tokens}/{InformationController.Instance.GameData.tokenLimit}");
}
