/*
 * Puts map previews on a test stage, one sample for each card that has a demonstration and one for
 * a skin. Show builds the services and UI first, then the preview, starts it and steps the stage's
 * clock.
 */
namespace EmberAndOath.Client;

/// <summary>The demonstrations of all cards and of a skin, in the size that the dialogs give them.</summary>
public static class PreviewSamples
{
    /// <summary>
    /// Must exceed MapPreview.INITIAL_DELAY: of 1.35 seconds, 0.85 remain for the first move.
    /// </summary>
    private const double SECONDS = 1.35;

    [Sample]
    public static IEnumerable<Sample> Cards() => Enum.GetValues<CardType>().Where(MapPreview.IsCardSupported)
        .Select(card => new Sample(card.ToString(), stage => Show(stage, preview => preview.PreviewCard(card, loop: true))));

    [Sample]
    public static void Skin(TestStage stage) => Show(stage, preview => preview.PreviewSkin(SkinType.EGYPT, null, loop: true));

    private static void Show(TestStage stage, Action<MapPreview> begin)
    {
        Scenes.Add(new SceneObject("Services", new EventsManager(), new SoundController()));
        UIManager.Build(Scenes.Active.Root);
        CameraImage picture = stage.Add(new CameraImage { Place = Place.Centre(1070, 1010) });
        begin(MapPreview.Build(Scenes.Active.Root, picture));
        stage.StepSeconds(SECONDS);
    }
}
