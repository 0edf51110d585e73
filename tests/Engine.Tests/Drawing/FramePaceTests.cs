/*
 * Checks that, without the screen setting the pace, the wanted rate is capped by the display: 60
 * at 50 Hz gives 50, while 30 at 59.94 Hz stays 30.
 */
namespace EmberAndOath.Engine.Tests;

public class FramePaceTests
{
    [Theory]
    [InlineData(60, 144, 60)]
    [InlineData(30, 144, 30)]
    [InlineData(30, 59.94f, 30)]
    [InlineData(60, 50, 50)]
    public void Frames_come_as_often_as_wanted_on_any_display_that_can_show_them(int wanted, float refreshRate, float expected) =>
        Assert.Equal(expected, new FramePace(screenSetsPace: false).FramesPerSecond(wanted, refreshRate));
}
