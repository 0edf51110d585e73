/*
 * Checks how a drag over the map turns into orders, by mouse and by touch. The constructor enters
 * scenario 0 with Spain, Britain and Iceland as the human's land. Hold leads the pointer along a
 * list of places with one frame at each, and Lift releases it; the tests then read who sends, to
 * whom, and which arrows are left. Where the frames fall between input events matters, so some
 * tests leave out a step on purpose.
 */
using System.Numerics;

namespace EmberAndOath.Client.Tests;

public class CasualGestureTests : CasualStage
{
    /// <summary>
    /// Ids of territories, except for SEA: Hold turns that 0 into a point 200 to the left of Spain.
    /// </summary>
    private const int SPAIN = 2, BRITAIN = 5, ICELAND = 7, GERMANY = 6, URAL = 15, SEA = 0;

    public CasualGestureTests()
    {
        CasualGameSettings settings = Scenario(0);
        settings.slots[0].ownedTerritoryIds = [SPAIN, BRITAIN, ICELAND];
        Enter(settings);
    }

    /// <summary>
    /// Sorted by id, so expected lists are ascending whatever the order of the drag. IsLocal leaves
    /// out bots, which may be sending as well.
    /// </summary>
    private int[] Senders => [.. Game.Territories.Where(land => land.IsSending && land.Owner!.IsLocal).Select(land => land.id).Order()];

    private List<CasualArrow> Arrows => Game.SceneObject.GetAllBelow<CasualArrow>();

    [Theory]
    [InlineData(new[] { SPAIN, GERMANY }, new[] { SPAIN })]
    [InlineData(new[] { ICELAND, SEA, BRITAIN, SPAIN, URAL }, new[] { SPAIN, BRITAIN, ICELAND })]
    [InlineData(new[] { SPAIN, GERMANY, BRITAIN }, new[] { SPAIN })]
    [InlineData(new[] { SPAIN, BRITAIN, SPAIN }, new[] { BRITAIN })]
    [InlineData(new[] { SPAIN, GERMANY, SEA }, new int[0])]
    [InlineData(new[] { URAL, GERMANY }, new int[0])]
    [InlineData(new[] { SPAIN }, new int[0])]
    public void A_drag_gathers_the_own_chips_that_it_leaves(int[] way, int[] senders)
    {
        // The last place is the target and doesn't send: Spain, Britain, Spain leaves only Britain
        // as a sender. Britain after Germany is likewise just a target. A drag that ends at sea,
        // or touches no own chip before its end, gives no order.
        Hold(way);
        Lift();
        Assert.Equal(senders, Senders);
        Assert.All(senders, sender => Assert.Equal(way[^1], Land(sender).Target!.id));
        Assert.False(Land(URAL).IsSending);
        Assert.Empty(Arrows);
    }

    [Theory]
    [InlineData(54, true)]
    [InlineData(56, false)]
    public void A_chip_is_met_within_its_radius(float beside, bool isMet)
    {
        // A single step puts the pointer straight at its end, beside the centre of Germany. 54
        // away still counts and 56 doesn't, so the radius lies between them.
        stage.Drag(PlaceOf(SPAIN), PlaceOf(GERMANY, beside), steps: 1);
        Assert.Equal(isMet, Land(SPAIN).IsSending);
    }

    [Fact]
    public void The_arrow_is_under_the_pointer_in_the_frame_that_it_moves_even_at_sea()
    {
        Hold(SPAIN, SEA);
        Vector3 finger = Land(SPAIN).GetCenterPosition() - Vector3.UnitX * 200;
        Vector3 tip = Assert.Single(Arrows).SceneObject.GetAllBelow<LineRenderer>()[^1].Points[^1];
        // The tip keeps a distance of OFFSET from the pointer and doesn't touch it.
        Assert.Equal(CasualArrow.OFFSET, Vector3.Distance(tip, finger), 0.1f);
    }

    [Fact]
    public void A_flick_counts_though_it_arrives_and_ends_in_one_frame()
    {
        Hold(SPAIN);
        // No frame passes between this move and the release, so Germany has to be noticed in the
        // very frame in which the button goes up.
        stage.Input.MoveMouse(PlaceOf(GERMANY));
        Lift();
        Assert.Equal([SPAIN], Senders);
    }

    [Fact]
    public void A_sender_that_is_conquered_meanwhile_sends_nothing()
    {
        Hold(SPAIN, BRITAIN, GERMANY);
        Land(SPAIN).Damage(Game.Players[1], 99);
        // The added troops rule out another cause: Spain could send, but no longer belongs to the
        // human.
        Land(SPAIN).AddTroops(9);
        stage.Step();
        // The one arrow left is that of Britain, which is still the human's.
        Assert.Single(Arrows);
        Lift();
        Assert.False(Land(SPAIN).IsSending);
    }

    [Fact]
    public void Only_a_first_finger_that_began_on_the_map_gives_orders()
    {
        Touch(0, new Vector2(900, 1030), PlaceOf(SPAIN), PlaceOf(GERMANY));   // begins on the power bar
        // This finger stays down on Britain, so the complete drag of finger 2 that follows is made
        // by a second finger and must be ignored.
        stage.Input.TouchBegan(1, PlaceOf(BRITAIN));
        Touch(2, PlaceOf(SPAIN), PlaceOf(GERMANY));
        Assert.Empty(Senders);

        // Once it is lifted, the next finger is a first one again, even with the id 0 that was
        // ignored before.
        stage.Input.TouchEnded(1, PlaceOf(BRITAIN));
        stage.Step();
        Touch(0, PlaceOf(SPAIN), PlaceOf(GERMANY));
        Assert.Equal([SPAIN], Senders);

        void Touch(long id, params Vector2[] way)
        {
            stage.Input.TouchBegan(id, way[0]);
            foreach (Vector2 place in way)
            {
                stage.Input.TouchMoved(id, place);
                stage.Step();
            }

            stage.Input.TouchEnded(id, way[^1]);
            stage.Step();
        }
    }

    [Fact]
    public void The_hint_stays_until_a_finger_is_lifted_on_a_chip()
    {
        // The Urals belong to the bot, so this click leaves the hint in place; the tap on Spain
        // below removes it.
        stage.Click(PlaceOf(URAL));
        Assert.True(Screen.hint.IsShown);

        stage.Input.MoveMouse(PlaceOf(SPAIN));
        stage.Input.Press(MouseButton.LEFT);
        Lift();   // in the same frame, as a tap on a touchpad
        stage.StepSeconds(2);
        Assert.False(Screen.hint.IsShown);
    }

    [Fact]
    public void The_gesture_is_explained_until_troops_march()
    {
        stage.Click(PlaceOf(SPAIN));
        stage.StepSeconds(2);
        Assert.True(Eyes.Shows(Localization.Say(LocKey.CASUAL_GAME_HINT)));

        // After this order has set troops marching, the same click on Spain that brought up the
        // explanation must no longer do so.
        Hold(SPAIN, GERMANY);
        Lift();
        stage.Click(PlaceOf(SPAIN));
        stage.StepSeconds(2);
        Assert.False(Eyes.Shows(Localization.Say(LocKey.CASUAL_GAME_HINT)));
    }

    [Fact]
    public void Every_chip_stays_in_reach_when_the_window_narrows()
    {
        Engine.Screen.SetSize(800, 1080);
        stage.Step();
        // At a width of 800, the range from 40 to 760 keeps a margin of 40 on both sides.
        Assert.All(Game.Territories, land => Assert.InRange(PlaceOf(land.id).X, 40, 760));
    }

    private void Hold(params int[] way)
    {
        foreach (int id in way)
        {
            // The pointer moves before the button goes down, so the drag begins on the first place
            // and not where the pointer was before.
            stage.Input.MoveMouse(id == SEA ? PlaceOf(SPAIN, -200) : PlaceOf(id));
            stage.Input.Press(MouseButton.LEFT);
            stage.Step();
        }
    }

    private void Lift()
    {
        stage.Input.Release(MouseButton.LEFT);
        stage.Step(2);
    }
}
