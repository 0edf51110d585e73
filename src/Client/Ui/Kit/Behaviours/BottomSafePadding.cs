namespace EmberAndOath.Client;

/// <summary>Keeps the part of the lower edge free that rounded corners and bars of the system cover.</summary>
public sealed class BottomSafePadding : Component
{
    public LayoutElement? layoutElement;

    protected override void OnEnable()
    {
        float height = Screen.SafeArea.Top / ScreenScaler.Scale;
        if (layoutElement is null)
            SceneObject.Rect!.SetSize(Axis.VERTICAL, height);
        else
            layoutElement.MinHeight = layoutElement.PreferredHeight = height;
    }
}
