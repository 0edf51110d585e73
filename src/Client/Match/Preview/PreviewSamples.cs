namespace EmberAndOath.Client;

/// <summary>Cards and a skin at work on the small map, as large as the dialogs show it.</summary>
public static class PreviewSamples
{
    [Sample]
    public static void Minefield(TestStage stage) => Show(stage, preview => preview.PreviewCard(CardType.MINEFIELD, loop: true));

    [Sample]
    public static void Blitzkrieg(TestStage stage) => Show(stage, preview => preview.PreviewCard(CardType.BLITZKRIEG, loop: true));

    [Sample]
    public static void Skin(TestStage stage) => Show(stage, preview => preview.PreviewSkin(SkinType.EGYPT, null, loop: true));

    private static void Show(TestStage stage, Action<MapPreview> begin)
    {
        Scenes.Add(new SceneObject("Services", new EventsManager(), new SoundController()));
        CameraImage picture = stage.Add(new CameraImage { Place = Place.Centre(1180, 980) });
        begin(MapPreview.Build(Scenes.Active.Root, picture));
        stage.StepSeconds(0.6);
    }
}
