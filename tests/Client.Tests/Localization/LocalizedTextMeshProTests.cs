/*
 * Checks that a label takes its text, reading direction and side from the selected language as
 * soon as the component is added.
 */
namespace EmberAndOath.Client.Tests;

public sealed class LocalizedTextMeshProTests
{
    /// <summary>
    /// Left and Right both mean the side where reading starts: a label built Right is shown Left in
    /// English, and one built Left is shown Right in Arabic. Center stays.
    /// </summary>
    [Theory]
    [InlineData(Language.EN, TextAlignment.Left, TextAlignment.Left)]
    [InlineData(Language.EN, TextAlignment.Right, TextAlignment.Left)]
    [InlineData(Language.AR, TextAlignment.Left, TextAlignment.Right)]
    [InlineData(Language.AR, TextAlignment.Right, TextAlignment.Right)]
    [InlineData(Language.AR, TextAlignment.Center, TextAlignment.Center)]
    public void A_label_starts_where_its_language_starts(Language language, TextAlignment built, TextAlignment shown)
    {
        using var stage = new TestStage();
        Localization.SelectedLanguage = language;
        Label label = stage.Add(new Label { Alignment = built });
        label.SceneObject.Add(new LocalizedTextMeshPro { key = nameof(LocKey.LANGUAGE_CODE) });

        Assert.Equal(shown, label.Alignment);
        Assert.Equal(language == Language.AR, label.RightToLeft);
        Assert.Equal(Localization.Say(LocKey.LANGUAGE_CODE), label.Text);
    }
}
