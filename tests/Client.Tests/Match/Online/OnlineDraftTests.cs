/*
 * Drives the card draft of a duel through its view, with RECRUIT's picks committed by the server.
 * BeginDraft opens the draft, Seal clicks one card of each offer and waits until the server has
 * the picks, and AwaitDealing waits for the dealt cards, closes the view and compares both states.
 * The dealing can only come when both players have committed or the time is up, so the place of
 * CommitFor in a test decides who is waited for.
 */
namespace EmberAndOath.Client.Tests;

/// <summary>The draft of cards against a person, with the server's clock running.</summary>
public sealed class OnlineDraftTests : ServerMatchTest
{
    private const int TURN = 30;

    private CardDraftViewController Draft => Match.cardDraftViewController;

    [Fact]
    public void Picks_can_be_withdrawn_and_changed_while_the_other_one_still_picks()
    {
        BeginDraft();
        Assert.InRange(int.Parse(Draft.view.timerLabel.Text), 1, TURN);
        Seal(offer => offer[0]);

        Stage.Press(Draft.view.cancelButton);
        RunUntil(() => Draft.view.endTurnButton.Interactable);
        // Takes the last card where the first seal took the first one, so the check of the hand
        // shows that the later choice counted.
        List<CardType> picks = Seal(offer => offer[^1]);
        Server.CommitFor(Accounts.RECRUIT);

        AwaitDealing();
        Assert.All(picks, pick => Assert.NotNull(Local.GetCard(pick)));
    }

    [Fact]
    public void Who_lets_the_time_run_out_is_dealt_cards_all_the_same()
    {
        BeginDraft();
        Server.CommitFor(Accounts.RECRUIT);
        // Nobody seals for the local player; this wait lets the 30 seconds of the turn run down.
        AwaitDealing();
    }

    [Fact]
    public void The_dealing_is_seen_after_a_wait_for_somebody_who_is_late()
    {
        BeginDraft();
        Seal(offer => offer[0]);
        RunUntil(() => Eyes.All<WaitingForPlayersView>().Any());
        Server.CommitFor(Accounts.RECRUIT);
        AwaitDealing();
    }

    [Fact]
    public void The_draft_comes_back_after_a_lost_link()
    {
        BeginDraft();
        CutLink();
        Run(2);
        Seal(offer => offer[0]);
        Server.CommitFor(Accounts.RECRUIT);
        AwaitDealing();
    }

    [Fact]
    public void Who_seals_at_once_keeps_the_draft_before_him_until_the_cards_are_dealt()
    {
        BeginDraft();
        Enter();
        // The cards can be clicked while the opening is still running, and the seal has to fall
        // into that time.
        RunUntil(() => Draft.IsOpen() && Stage.CanClick(Draft.view.Tuples[0].Cards[0].cardView));
        Seal(offer => offer[0]);
        RunUntil(() => !Match.Opening.IsRunning);
        // Forces a refresh after the opening, which must not close the sealed draft.
        Match.UpdateUserInterface();
        Run(1);

        Assert.True(Draft.IsOpen());
        Assert.Equal(Localization.Say(LocKey.WAITING_FOR_PLAYERS), Draft.view.titleLabel.Text);
        Server.CommitFor(Accounts.RECRUIT);
        AwaitDealing();
    }

    private void BeginDraft()
    {
        BeginDuel(new { selectCards = true, turnDuration = TURN });
        RunUntil(Draft.IsOpen);
        Run(1);
    }

    private List<CardType> Seal(Func<List<CardType>, CardType> pick)
    {
        List<CardType> picks = [.. Game.CardDraftTuples[Local.UserId].Select(pick)];
        // Offers and picks are matched by position, so the view has to show the tuples in the
        // order of the game's state.
        foreach ((CardDraftTupleItem offer, CardType card) in Draft.view.Tuples.Zip(picks))
            Stage.Press(offer.Cards.Find(item => item.CardType == card)!.cardView);
        Stage.Press(Draft.view.endTurnButton);
        AwaitCommit();
        return picks;
    }

    private void AwaitDealing()
    {
        // The view is open while picking too; the active dismiss button is what tells the dealing
        // apart.
        RunUntil(() => Draft.IsOpen() && Draft.view.dismissButton.Active);
        Stage.StepSeconds(0.5);
        Stage.Press(Key.ENTER);
        Stage.SeeNo<CardDraftView>();
        Assert.Equal(Card.DECK_SLOTS, Local.Cards.Count);
        AssertInStep();
    }
}
