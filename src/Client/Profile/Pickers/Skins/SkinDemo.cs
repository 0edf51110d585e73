namespace EmberAndOath.Client;

/// <summary>A skin's troops at work on a small map, over and over, for as long as this is shown.</summary>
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
