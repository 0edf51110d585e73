/*
 * Runs the small demonstrations of cards and skins and checks that they play, repeat and stop
 * properly. The constructor sets up services, interface and preview in that order; the tests then
 * start a showing and follow it through preview.Game and the children of actionContainer, which
 * are there only while an action is shown.
 */
namespace EmberAndOath.Client.Tests;

public sealed class MapPreviewTests : IDisposable
{
    private readonly TestStage stage = new();
    private readonly MapPreview preview;

    public MapPreviewTests()
    {
        Scenes.Add(new SceneObject("Services", new EventsManager(), new SoundController()));
        UIManager.Build(Scenes.Active.Root);
        preview = MapPreview.Build(Scenes.Active.Root, stage.Add(new CameraImage { Place = Place.Centre(1200, 1000) }));
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Taken from the enum, so a newly supported card is tested without a change here. The count of
    /// eighteen below then fails and has to be adjusted.
    /// </summary>
    public static TheoryData<CardType> Cards => [.. Enum.GetValues<CardType>().Where(MapPreview.IsCardSupported)];

    [Theory]
    [MemberData(nameof(Cards))]
    public void Each_card_shows_what_it_does_to_the_end(CardType card)
    {
        preview.PreviewCard(card, loop: false);
        stage.StepUntil(() => preview.Game != null);
        string before = preview.Game!.Write();
        // The container has to fill before it can be awaited empty, or the second wait would end
        // before the action began.
        stage.StepUntil(() => preview.actionContainer.ChildCount > 0, 5);
        stage.StepUntil(() => preview.actionContainer.ChildCount == 0, 30);
        stage.StepSeconds(1);

        // The demonstration of an alliance is an attack that fails, so nothing changes.
        Assert.Equal(card == CardType.FORCED_ALIANCE, before == preview.Game.Write());
        Assert.Empty(stage.Errors);
    }

    [Theory]
    [InlineData(GameContext.LOCAL)]
    [InlineData(GameContext.ONLINE)]
    [InlineData(GameContext.REPLAY)]
    public void The_player_who_uses_the_card_is_marked_as_one_self_during_every_match(GameContext running)
    {
        // The context is set before the preview starts, to show that a running match doesn't
        // change whose side the card's user is on.
        Data.SetData(new Data { gameContext = running });
        preview.PreviewCard(CardType.AIR_RAID, loop: false);
        stage.StepUntil(() => preview.actionContainer.ChildCount > 0, 5);
        Player user = preview.Game!.GetPlayerWithId(preview.actionContainer.Children[0].Get<ActionViewController>()!.Action.UserId)!;
        Assert.Equal(Allegiance.OWN, user.GetAllegiance());
    }

    [Fact]
    public void Eighteen_cards_have_something_to_show() => Assert.Equal(18, Cards.Count);

    [Fact]
    public void Each_showing_begins_with_the_same_match_and_ends_when_it_is_told_to()
    {
        preview.PreviewSkin(SkinType.EGYPT, null, loop: true);
        stage.StepUntil(() => preview.Game != null);
        Game first = preview.Game!;
        string before = first.Write();
        // A loop replaces the Game object, so the new showing is recognized by reference and then
        // compared by content.
        stage.StepUntil(() => preview.Game != first, 60);
        Assert.Equal(before, preview.Game!.Write());

        stage.StepUntil(() => preview.actionContainer.ChildCount > 0, 5);
        // Stopped while an action is on show, so the empty container below proves that it was
        // cleared early.
        preview.Stop();
        stage.StepSeconds(1);
        Assert.Equal(0, preview.actionContainer.ChildCount);
        Assert.False(preview.contentGo.Active);
        Assert.Empty(stage.Errors);
    }
}
