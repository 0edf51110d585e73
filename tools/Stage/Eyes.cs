using System.Text.RegularExpressions;

namespace EmberAndOath.Engine;

/// <summary>What a player could find on the screen in this frame. Texts are compared without their tags and their case.</summary>
public static partial class Eyes
{
    /// <summary>All that are shown, on the whole screen or within one widget.</summary>
    public static IEnumerable<T> All<T>(Component? within = null) where T : Component =>
        (within is null ? Scenes.All.SelectMany(scene => scene.Root.GetAllBelow<T>()) : within.SceneObject.GetAllBelow<T>()).Where(IsShown);

    public static IEnumerable<string> Texts(Component? within = null) =>
        All<Label>(within).Select(label => Plain(label.Text)).Where(text => text.Length > 0);

    /// <summary>Whether a text is shown, alone or as a part of a longer one.</summary>
    public static bool Shows(string text, Component? within = null) =>
        Texts(within).Any(shown => shown.Contains(Plain(text), StringComparison.OrdinalIgnoreCase));

    /// <summary>What can be clicked and has a label with just this text.</summary>
    public static IEnumerable<Widget> Clickables(string text, Component? within = null) =>
        All<Label>(within).Where(label => Plain(label.Text).Equals(Plain(text), StringComparison.OrdinalIgnoreCase))
            .Select(FindClickable).OfType<Widget>().Distinct();

    public static bool IsShown(Component component)
    {
        for (SceneObject? at = component.SceneObject; at is not null; at = at.Parent)
        {
            if (at.Get<Group>() is { IsActiveAndEnabled: true, Alpha: <= 0 })
                return false;
        }

        return component.SceneObject.ActiveInHierarchy;
    }

    private static Widget? FindClickable(Label label)
    {
        for (SceneObject? at = label.SceneObject.Parent; at is not null; at = at.Parent)
        {
            if (at.Get<Widget>() is Control or IClickHandler)
                return at.Get<Widget>();
        }

        return null;
    }

    private static string Plain(string text) => Tag().Replace(text, "").Trim();

    [GeneratedRegex("</?[a-zA-Z#][^<>]*>")]
    private static partial Regex Tag();
}
