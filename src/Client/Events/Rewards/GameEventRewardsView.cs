/*
 * Lays out the modal with the rewards of one serie: the event's cup on a stage at the left and the
 * list of rewards beside it. Build stores the parts in fields, which Show then fills from an
 * entry. Show can be called again with newer records, and rebuilds the list each time.
 */
namespace EmberAndOath.Client;

public sealed class GameEventRewardsView : View
{
    private const float WIDTH = 2800, CUP_WIDTH = 800, LEAST_HEIGHT = 760, MOST_HEIGHT = 1560;

    public Modal frame = null!;
    public Box room = null!;
    public Stage stage = null!;
    public EventCup cup = null!;
    public PooledList<UserGameEventRewardItem, UserGameEventRewardInfo> rewards = null!;

    public static Modal Build(GameEventRewardsView view) => view.frame = new Modal(view)
    {
        PanelWidth = WIDTH,
        Content =
        [
            view.room = new Box
            {
                Width = WIDTH - 2 * Panel.MARGIN,
                Children =
                [
                    view.stage = new Stage
                    {
                        Place = Place.Left(CUP_WIDTH, 0, 8, 8), Children = [view.cup = new EventCup { Place = Place.Fill(50) }],
                    },
                    view.rewards = new() { Place = Place.Fill(CUP_WIDTH + 40, 0, -20, 0) },
                ],
            },
        ],
    };

    public void Show(UserGameEvent entry)
    {
        GameEventType type = entry.gameEventType;
        frame.Title = Localization.Prepare(
            EventTexts.Faint(Localization.LocalizeKey(LocKey.REWARDS)) + EventTexts.WIDE_GAP + EventTexts.Title(type, entry.serie));
        stage.Tone = EventPoster.ToneOf(type);
        cup.Show(type);

        // The index is the reward's place in OwnRewards, by which it is claimed, so sorting or
        // filtering before this Select would claim the wrong one.
        rewards.Show(entry.OwnRewards.Select((reward, index) => new UserGameEventRewardInfo(index, reward, type)));
        // Grows with the number of rows between 760 and 1560. Seven rewards need at least 7 * 242
        // + 10 = 1704 and are therefore capped.
        room.Height = Math.Clamp(entry.OwnRewards.Count * (UserGameEventRewardItem.HEIGHT + ListRow.GAP) + 10, LEAST_HEIGHT, MOST_HEIGHT);
    }
}
