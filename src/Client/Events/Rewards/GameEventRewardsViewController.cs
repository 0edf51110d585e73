using System.Diagnostics.CodeAnalysis;

namespace EmberAndOath.Client;

/// <summary>The rewards that the player has won in one serie of an event. He claims them one by one.</summary>
public sealed class GameEventRewardsViewController() : UIModalViewController<GameEventRewardsView>(GameEventRewardsView.Build)
{
    private readonly HashSet<(GameEventType, int)> closedUserGameEvents = [];

    public UserGameEvent userGameEvent { get; private set; } = null!;

    private static UserInfo User => InformationController.Instance.UserInfo;

    /// <summary>Whether there are unclaimed rewards that this modal hasn't shown since the menu was loaded.</summary>
    public bool ShouldShow([NotNullWhen(true)] out UserGameEvent? userGameEvent)
    {
        userGameEvent = User.userGameEvents.Values.SelectMany(series => series.Values).FirstOrDefault(entry =>
            entry is { HasUnclaimedRewards: true, gameEventType: > GameEventType.UNSUPPORTED }
            && !closedUserGameEvents.Contains((entry.gameEventType, entry.serie)));
        return userGameEvent is not null;
    }

    public void ShowUserGameEvent(UserGameEvent userGameEvent, UIViewController parent)
    {
        this.userGameEvent = userGameEvent;
        parent.Present(this);
    }

    public override void Open()
    {
        base.Open();
        view.Show(userGameEvent);
        view.rewards.ScrollToStart();
        (GameEventType, int) shown = (userGameEvent.gameEventType, userGameEvent.serie);
        WhileOpen.AtEnd(() => closedUserGameEvents.Add(shown));
    }

    public void Claim(int index)
    {
        UserGameEvent entry = userGameEvent;
        CallServer(call => GameEventModule.ClaimGameEventReward(entry.gameEventType, entry.serie, index, (result, reward) =>
        {
            if (!call.SucceededOrOfferRetry(result))
                return;

            entry.OwnRewards.ElementAtOrDefault(index)?.claimed = true;
            Claims.Receive(reward!, call, this);
            if (call.IsWanted && entry == userGameEvent)
                view.rewards.Items.Find(row => row.Reward.index == index)?.PlayClaimedReward();
        }));
    }

    // When the records are read again, the old UserGameEvent is replaced by another object.
    protected override void ShowRecords()
    {
        userGameEvent = User.GetUserGameEvent(userGameEvent.gameEventType, userGameEvent.serie) ?? userGameEvent;
        view.Show(userGameEvent);
    }

    protected override void Connect() => view.rewards.OnNewItem += row => row.OnClaim += Claim;
}
