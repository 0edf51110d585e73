namespace EmberAndOath.Client;

/// <summary>A clan with its members, the requests to join it, and its members' requests for cards.</summary>
public sealed class ClanInfo : IClearable
{
    public Clan clan = new();
    public List<UserInfo> members = [];
    public List<ClanRequestInfo> requests = [];
    public List<UserClanCardRequest> cardRequests = [];

    public void Clear()
    {
        members.Clear();
        requests.Clear();
        cardRequests.Clear();
    }
}
