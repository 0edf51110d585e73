namespace EmberAndOath.Client;

/// <summary>Shows a skin's troops in battle on a small map. The battle is repeated while this widget is active.</summary>
public sealed class SkinDemo : Widget
{
    private readonly CameraImage picture = new();
    private MapPreview? mapPreview;

    public SkinDemo() => AddChild(new CameraFrame(picture) { Place = Place.Fill() });

    public void Play(SkinType skin, string? variant)
    {
        Stop();
        (mapPreview ??= MapPreview.Build(Scenes.Active.Root, picture)).PreviewSkin(skin, variant, loop: true);
    }

    protected override void OnDisable() => Stop();

    private void Stop()
    {
        if (mapPreview != null)
            mapPreview.Stop();
    }
}
