/*
 * Drives the wheel that selects a number of troops, by keys, mouse, typed text and direct button
 * calls. The constructor sets up services, the UI and the wheel; Open then shows it with callbacks
 * that collect reported amounts in seen, confirmed ones in confirmed, and count cancellations. The
 * tests compare these records after each way of choosing.
 */
namespace EmberAndOath.Client.Tests;

public sealed class TroopWheelTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly TroopAmountSelectorController wheel;
    private readonly List<int> seen = [], confirmed = [];
    private int canceled;

    public TroopWheelTests()
    {
        Scenes.Active.Root.AddChild(new SceneObject("Services", new EventsManager(), new SoundController()));
        UIManager.Build(Scenes.Active.Root);
        wheel = TroopAmountSelectorController.Build(stage.Root);
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void The_amount_in_view_is_reported_and_confirmed_however_it_was_chosen()
    {
        Open(5);
        Assert.Equal([5], seen);
        stage.Press(Key.LEFT);
        stage.Press(Key.DIGIT_2);
        // The pointer has to be over the mark for the turn of the mouse wheel to reach the
        // control. The amounts run from 5 to 4 by the left key, to 2 by the digit and to 3 by one
        // notch.
        stage.Input.MoveMouse(TestStage.MiddleOf(wheel.mark));
        stage.Input.TurnWheel(new System.Numerics.Vector2(0, 1));
        stage.StepSeconds(1);
        Assert.Equal([5, 4, 2, 3], seen);

        stage.Press(Key.ENTER);
        stage.Click(wheel.confirmButton);
        // The key and the button confirm once each, and both give the amount last reported.
        Assert.Equal([3, 3], confirmed);
        Assert.True(wheel.IsOpen);   // only the tool that has opened it closes it
    }

    /// <summary>
    /// With 7 troops, 99 is cut to 7 and 4 is kept, while 0 and a text that is no number end at 1.
    /// </summary>
    [Theory]
    [InlineData("99", 7)]
    [InlineData("4", 4)]
    [InlineData("0", 1)]
    [InlineData("many", 1)]
    public void What_is_typed_turns_the_wheel_as_far_as_there_are_troops(string typed, int expected)
    {
        Open(7);
        wheel.TextUpdated(typed);
        wheel.ButtonClick_Confirm();
        Assert.Equal([expected], confirmed);
    }

    [Theory]
    [InlineData(Key.DIGIT_3, 3)]
    [InlineData(Key.LEFT, 4)]
    public void Enter_confirms_a_new_number_even_if_Tab_has_led_to_another_button(Key change, int expected)
    {
        Open(5);
        stage.Press(Key.TAB);
        stage.Press(change);
        stage.Press(Key.ENTER);
        // SingleOrDefault throws if there was more than one confirmation, and the 0 shows that
        // Enter did not trigger a cancellation.
        Assert.Equal((expected, 0), (confirmed.SingleOrDefault(), canceled));
    }

    [Fact]
    public void Without_troops_there_is_nothing_to_confirm_but_a_way_back()
    {
        Open(0);
        stage.Press(Key.ENTER);
        stage.Press(Key.DIGIT_1);
        wheel.ButtonClick_Confirm();
        wheel.ButtonClick_Cancel();
        Assert.Empty(seen);
        Assert.Empty(confirmed);
        Assert.Equal(1, canceled);
    }

    [Fact]
    public void Who_is_guided_can_only_confirm_the_amount_that_is_explained()
    {
        Open(5);
        // From here on the digit and the cancel button must have no effect, so 4 is what gets
        // confirmed.
        wheel.GuideUserToSelect(4);
        stage.Press(Key.DIGIT_2);
        stage.StepSeconds(1);
        wheel.ButtonClick_Cancel();
        wheel.ButtonClick_Confirm();
        Assert.Equal([4], confirmed);
        Assert.Equal(0, canceled);
    }

    private void Open(int troops)
    {
        wheel.Open(1, troops, -1, seen.Add, confirmed.Add, () => canceled++, OnRemove: null);
        stage.StepSeconds(0.5);
        // No callback for removal was passed to Open, so the button for it must not be offered.
        Assert.False(wheel.removeButton.SceneObject.ActiveInHierarchy);
    }
}
