/*
 * Shows the team once its members' infos arrive, and tells listeners through OnShown whether it
 * takes up room, so that the poster can move its cup.
 */
namespace EmberAndOath.Client;

/// <summary>The player with his teammates. Hidden if he plays alone.</summary>
public sealed class EventTeam : Widget
{
    public const float HEIGHT = 270;

    public readonly ObjectPool<GameEventTeamPlayerItem, UserInfo> teamPool;
    public Signal<bool> OnShown = new();

    private UserGameEvent? shown;

    public EventTeam() =>
        AddChild(new Row { Place = Place.Fill(), Along = Align.CENTRE, Spacing = 10 }.Pool(out teamPool, () => new GameEventTeamPlayerItem()));

    public void Show(UserGameEvent? entry, UserInfo player)
    {
        shown = entry;
        Active = entry is { userIds.Count: > 1 };
        OnShown.Invoke(Active);
        // Clears the former team at once, before the answer arrives.
        teamPool.Reset();
        if (!Active)
            return;

        CacheManager.Instance.GetUserInfos(entry!.GetTeammateUserIds(), (_, teammates) =>
        {
            // Drops a late answer if another entry is shown by now or the widget is gone. Without
            // teammates in the answer, only the player appears.
            if (shown == entry && !IsDestroyed)
                teamPool.Set([player, .. teammates ?? []]);
        });
    }
}
