namespace EmberAndOath.Client;

/// <summary>Names as labels may show them: people choose their own, and a label would obey a tag in one.</summary>
public static class PlayerNames
{
    extension(Player player)
    {
        /// <summary>For use within a sentence, which is prepared as a whole.</summary>
        public string PlainName => StringUtils.RemoveTagCharacters(player.Name);

        /// <summary>Ready to stand alone.</summary>
        public string LabelName => Localization.Prepare(player.PlainName);
    }
}
