/*
 * Shows one pop-up for both linking and changing an account, with provider buttons supplied by the
 * caller.
 */
namespace EmberAndOath.Client;

public sealed class LinkAccountView : NoticeView
{
    private readonly Column providers = new() { Spacing = 36, Padding = new Edges(0, 40) };

    public static Modal Build(LinkAccountView view) => view.Build(LocKey.LINK_ACCOUNT_HEADER, StageTone.TEAL, Emblem("Link"), view.providers);

    public void Show(LinkMode mode, IEnumerable<Widget> buttons)
    {
        bool links = mode == LinkMode.LINK_ACCOUNT;
        frame.Title = Localization.Say(links ? LocKey.LINK_ACCOUNT_HEADER : LocKey.CHANGE_ACCOUNT_HEADER);
        contentLabel.Text = Localization.Say(links ? LocKey.LINK_ACCOUNT_MESSAGE : LocKey.CHANGE_ACCOUNT_MESSAGE);
        // Buttons of the previous Show must go first, or they would stay beside the new ones.
        foreach (SceneObject old in providers.SceneObject.Children)
            old.Destroy();
        foreach (Widget button in buttons)
            providers.AddChild(button);
    }
}
