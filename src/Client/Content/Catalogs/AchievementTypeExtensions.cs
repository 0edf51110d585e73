namespace EmberAndOath.Client;

public static class AchievementTypeExtensions
{
    extension(AchievementType type)
    {
        public string GetTitle() => Localization.LocalizeKey(Enum.TryParse($"ACHIEVEMENT_TITLE_{type}", out LocKey title) ? title : LocKey.ERROR);

        public Sprite? GetSprite() => Artwork.Find(ResourcesController.UI_ASSETS, ResourcesController.ACHIEVEMENT_SPRITES, type.ToString());

        /// <summary>The key under which this device stores the progress.</summary>
        public string GetPersistentDataKey() => $"achievement_{type}".ToLowerInvariant();

        /// <summary>Every achievement is complete after one step.</summary>
        public int GetTotalProgress() => 1;
    }
}
