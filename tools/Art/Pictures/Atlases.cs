/*
 * Collects the sprites of the program into atlases. Reflection finds the static methods marked
 * with InAtlas and merges those that name the same bundle and atlas, so a new recipe needs no
 * entry here. Such a method must take no parameters and return sprites, or CreateDelegate throws.
 */
using System.Reflection;

namespace EmberAndOath.Art;

/// <summary>All atlases: those that recipes name with <see cref="InAtlasAttribute"/>, and one for each skin.</summary>
public static class Atlases
{
    public static IReadOnlyList<Atlas> All() =>
    [
        .. from type in typeof(Atlases).Assembly.GetTypes()
           from recipe in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
           let place = recipe.GetCustomAttribute<InAtlasAttribute>()
           where place != null
           group recipe.CreateDelegate<Func<IEnumerable<Sprite>>>() by (place.Bundle, place.Atlas) into recipes
           select new Atlas(recipes.Key.Bundle, recipes.Key.Atlas, recipes.SelectMany(recipe => recipe())),
        .. Skins.All.Select(skin => new Atlas("skins", "skin_" + skin.Name.ToLowerInvariant(), SkinSprites(skin))),
    ];

    private static IEnumerable<Sprite> SkinSprites(Skin skin)
    {
        IEnumerable<Sprite> figures = [.. TroopPictures.Of(skin), .. PlanePictures.Of(skin)];
        // Only the figures of the moving skin hop; its menu box is added afterwards and stays as
        // it is.
        return [.. skin.Name == Skins.MOVING ? figures.Hopping() : figures, .. SkinPreviews.MenuBox(skin)];
    }
}
