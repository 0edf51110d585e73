/*
 * Collects the sprite atlases for the menu, chooses the online or the practice scene, and leaves
 * the change itself to ChangeSceneController.
 */
namespace EmberAndOath.Client;

/// <summary>Loads the menu, or the practice menu if no player is signed in.</summary>
public static class MenuLoader
{
    public static void Load(Action? onDoorsClosed = null)
    {
        List<SpriteAtlasRef> atlases = ResourcesController.GetSpriteAtlasesRequiredForMenu();
        // Without a signed-in player the practice skin counts. A skin that has no atlas adds
        // nothing to the list.
        SkinType own = InformationController.SignedInUser?.accountInfo.skinType.Value ?? InformationController.GetPracticeSkin();
        if (own.GetSpriteAtlas() is { } skin)
            atlases.Add(new SpriteAtlasRef(ResourcesController.SKIN_ASSETS, skin));
        string scene = InformationController.Instance.Initialized ? Constants.MENU_SCENE : Constants.MENU_OFFLINE_SCENE;
        ChangeSceneController.Instance.ChangeScene(scene, atlases, onDoorsClosed);
    }
}
