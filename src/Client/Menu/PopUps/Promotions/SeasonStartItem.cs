/*
 * Shows one battle pass reward in the season pop-up's pool, without reacting to touch.
 */
namespace EmberAndOath.Client;

public sealed class SeasonStartItem : PassRewardStand, IPoolObject<BattlePassReward>
{
    public SeasonStartItem() => Touchable = false;

    public void Initialize(BattlePassReward reward) => Show(reward);
}
