namespace EmberAndOath.Client;

/// <summary>A spacer as high as the area at the bottom of the screen that system bars or rounded corners cover.</summary>
public sealed class BottomSafePadding : Component
{
    public LayoutElement? layoutElement;

    protected override void OnEnable()
    {
        float height = Screen.SafeArea.Top / ScreenScaler.Scale;
        if (layoutElement is null)
        {
            SceneObject.Rect!.SetSize(Axis.VERTICAL, height);
            return;
        }

        layoutElement.MinHeight = height;
        layoutElement.PreferredHeight = height;
    }
}
