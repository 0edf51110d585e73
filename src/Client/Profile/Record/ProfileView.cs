/*
 * Builds the profile's window with an empty room for the pages and a row of tabs, whose order must
 * match ProfileTab, because the controller finds tabs by its numbers.
 */
namespace EmberAndOath.Client;

public sealed class ProfileView : View
{
    public TabRow tabs = null!;
    public Box room = null!;

    public static LargeModal Build(ProfileView view) => new(view)
    {
        Title = Localization.Say(LocKey.PROFILE),
        Content =
        [
            view.room = new Box { Place = TabRow.Below },
            view.tabs = new TabRow(
                (LocKey.PROFILE_TAB_OVERVIEW, "User"), (LocKey.AWARDS, "Medal"),
                (LocKey.MATCH_HISTORY, "Attack"), (LocKey.LEGACY_SEASONS, "Calendar")),
        ],
    };
}
