/*
 * Draws every sample once and checks that it raises no error and that its texts are neither cut
 * off nor badly set.
 */
namespace EmberAndOath.Client.Tests;

public class SampleTests
{
    public static TheoryData<string> Samples => [.. Sample.FindAll().Select(sample => sample.Name)];

    [Theory]
    [MemberData(nameof(Samples))]
    public void Every_sample_is_drawn_without_an_error_and_its_texts_are_whole_and_well_set(string name)
    {
        using TestStage stage = Sample.FindAll().Single(sample => sample.Name == name).Show(1280, 720);
        // Only the drawing itself matters here, so the picture is disposed at once.
        stage.Draw().Dispose();

        Assert.Empty(stage.Errors);
        Assert.Empty(stage.TextsCutOff());
        Assert.Empty(TextCheck.FindUgly());
    }
}
