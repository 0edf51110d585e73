/*
 * Shows the waiting time, the teammate and the seats of the queue. InQueueLayout.Build assigns the
 * widget fields, so they can't be used before it has run.
 */
namespace EmberAndOath.Client;

public sealed class InQueueView : View
{
    private static readonly ColorType[] COLORS = [ColorType.BLUE, ColorType.RED, ColorType.GREEN, ColorType.YELLOW];

    public Caption titleLabel = null!, infoLabel = null!;
    public Label timerLabel = null!;
    public Toast teammateLabel = null!;
    public ObjectPool<InQueuePlayerItem, bool> playerPool = null!;
    public Widget middle = null!, versus = null!, hourglass = null!;
    public Rod leftRod = null!, rightRod = null!;
    public EmberButton cancelButton = null!;

    /// <summary>
    /// 125000 ms become 2:05. Minutes aren't turned into hours, so an hour is 60:00.
    /// </summary>
    public void ShowTime(int milliseconds) => timerLabel.Text = $"{milliseconds / 60000}:{milliseconds / 1000 % 60:00}";

    /// <param name="alias">The teammate's name. Null until one has joined.</param>
    public void ShowTeammate(bool isExpected, string? alias, bool hasLeft = false)
    {
        // A teammate who has left counts as missing for the title, while the toast still names
        // him.
        bool isMissing = alias == null || hasLeft;
        titleLabel.Text = Localization.Say(isExpected && isMissing ? LocKey.QUEUE_WAITING_FOR_TEAMMATE : LocKey.QUEUE_WAITING_FOR_PLAYERS);
        teammateLabel.Active = alias != null;
        if (alias != null)
            teammateLabel.Text = Localization.Say(hasLeft ? LocKey.QUEUE_TEAMMATE_LEFT : LocKey.QUEUE_TEAMMATE_JOINED, PlayerText.Quote(alias));
    }

    public void ShowSeats(QueueType queue, int taken)
    {
        int seats = queue.GetPlayerCount(), perTeam = queue.GetPlayerCountPerTeam();
        playerPool.Set(Enumerable.Range(0, seats).Select(seat => seat < taken));
        // Seats are numbered team by team: with two per team, 0 and 1 are blue, 2 and 3 red. With
        // one per team, each seat has its own colour. The right half looks left, towards the
        // opponents.
        foreach ((int seat, InQueuePlayerItem item) in playerPool.GetActiveItems().Index())
            item.Dress(COLORS[seat / perTeam], facesLeft: seat >= seats / 2);
        // Comes after the pool is set, since it sets the width of the active items.
        InQueueLayout.Arrange(this, seats, hasTeams: perTeam > 1);
    }
}
