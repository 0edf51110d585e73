/*
 * Shows the card requests of a clan, the player's own on the stage and the others in a pooled
 * list. ClanTradesLayout assigns the fields, so UpdateUI needs a built page.
 */
namespace EmberAndOath.Client;

public sealed class ClanTradesView : View
{
    public Widget newCardRequestSection = null!, userCardRequestGo = null!;
    public EmberButton requestButton = null!;
    public RoundButton infoButton = null!;
    public CardFace userCardRequestCardIcon = null!;
    public CardRequestProgress userCardRequestProgressBar = null!;
    public PooledList<ClanCardRequestItem, CardRequestEntry> cardRequestsPool = null!;

    public void UpdateUI(ClanInfo clanInfo, UserInfo user)
    {
        // A sorted copy, oldest first, so removing the player's own request below leaves the
        // clan's record untouched.
        List<UserClanCardRequest> requests = [.. clanInfo.cardRequests.OrderBy(request => request.creationDate)];
        UserClanCardRequest? own = requests.Find(request => request.userId == user.accountInfo.userId);
        newCardRequestSection.Active = own is null;
        userCardRequestGo.Active = own is not null;
        requestButton.IsGreyed = user.GetNonMaxedCards().Count == 0;
        if (own is not null)
        {
            requests.Remove(own);
            userCardRequestCardIcon.Type = own.cardType;
            userCardRequestCardIcon.IsPicked = own.IsComplete();
            userCardRequestProgressBar.Show(own);
        }

        // The member is null if the sender isn't in the clan's list, and the card is null if the
        // player has none of that type.
        cardRequestsPool.Show(requests.Select(request => new CardRequestEntry(request,
            clanInfo.members.Find(member => member.accountInfo.userId == request.userId),
            user.newDeckInfo.cards.GetValueOrDefault(request.cardType))));
    }
}
