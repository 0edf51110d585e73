namespace EmberAndOath.Client;

/// <summary>Shares links and texts with people outside the game.</summary>
public static class Sharing
{
    /// <summary>Makes a link while the spinner is shown, then opens the share sheet with it.</summary>
    /// <param name="description">What a chat shows below the link.</param>
    /// <param name="ids">The ids of the link's target, by the names that <see cref="FirebaseDynamicLinks"/> reads.</param>
    public static void ShareLink(Component owner, LinkType type, string description, params (string Name, long Id)[] ids) =>
        ShareLink(owner, type, description, whenShared: null, ids);

    /// <inheritdoc cref="ShareLink(Component, LinkType, string, ValueTuple{string, long}[])"/>
    public static void ShareLink(Component owner, LinkType type, string description, Action? whenShared, params (string Name, long Id)[] ids)
    {
        List<KeyValuePair<string, string>> parameters =
            [new("type", $"{type}"), .. ids.Select(id => KeyValuePair.Create(id.Name, FormattableString.Invariant($"{id.Id}")))];
        Dictionary<string, string> preview = new()
        {
            ["title"] = Localization.LocalizeKey(LocKey.DYNAMIC_LINK_TITLE),
            ["description"] = description,
            ["imageUrl"] = ServiceSettings.Current.LINK_PREVIEW_IMAGE,
        };
        ServerCall.Start(owner, call => FirebaseDynamicLinks.GenerateDynamicLink(parameters, preview, link =>
        {
            if (!call.Succeeded(link is not null, LocKey.DYNAMIC_LINK_ERROR))
                return;

            Share(link!);
            whenShared?.Invoke();
        }));
    }

    public static void Share(string text)
    {
        PlatformServices.ShareSheet.Share(text);
        if (PlatformServices.ShareSheet.OnlyCopies)
            ToastViewController.Instance.Show(LocKey.COPIED);
    }

    public static void Copy(string text)
    {
        TextControl.Clipboard = text;
        ToastViewController.Instance.Show(LocKey.COPIED);
    }
}
