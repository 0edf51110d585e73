/*
 * Switches the panel between the avatar list and the frame list, of which one is active at a time.
 * ShowAvatars also decides whether the tabs and the country drop-down appear at all.
 */
namespace EmberAndOath.Client;

public sealed class AvatarPickerView : View
{
    public LargeModal panel = null!;
    public TabRow tabs = null!;
    public DropDown countryDropDown = null!;
    public PooledList<AvatarPickerItem, AvatarPickerItemData> avatars = null!;
    public PooledList<FramePickerItem, FrameType> frames = null!;

    /// <param name="country">The index of the player's country. Null if only an avatar can be chosen, without country and frame.</param>
    public void ShowAvatars(IEnumerable<AvatarPickerItemData> items, int? country)
    {
        panel.Title = Localization.Say(country is null ? LocKey.SELECT_ICON : LocKey.SELECT_ICON_AND_COUNTRY);
        tabs.Active = countryDropDown.Active = country is not null;
        tabs.Selected = 0;
        // Set silently, so that showing the present country isn't reported as a choice by the
        // player.
        if (country is { } index)
            countryDropDown.SetSilently(index);

        avatars.Active = true;
        frames.Active = false;
        // Without tabs, the list takes over their room as well.
        avatars.Place = country is null ? Place.Fill() : TabRow.Below;
        avatars.Show(items);
    }

    public void ShowFrames(IEnumerable<FrameType> items)
    {
        tabs.Selected = 1;
        avatars.Active = false;
        frames.Active = true;
        // Countries belong to the avatar tab only; ShowAvatars brings the drop-down back.
        countryDropDown.Active = false;
        frames.Show(items);
    }
}
