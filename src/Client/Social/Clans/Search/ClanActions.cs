/*
 * Chooses which joining buttons the player sees for a clan, and greys those that an obstacle
 * blocks. Show sets them from the pending request and the clan's join type. ClanJoining.Connect
 * attaches the clicks and reads Clan at that moment, so Show must have run before.
 */
namespace EmberAndOath.Client;

/// <summary>The buttons to join a clan, to ask to join or withdraw that, and to answer an invitation. Only what applies is shown.</summary>
public sealed class ClanActions : Widget
{
    public readonly EmberButton joinButtonGo, requestButtonGo, cancelRequestButtonGo;
    public readonly YesNo answer = new();

    private readonly Row invitationContainerGo;

    public ClanActions(float buttonWidth, float buttonHeight, Align along)
    {
        var invited = new Ribbon { Text = Localization.Say(LocKey.GAME_EVENT_INVITATION_INVITED), Width = 340, Height = 80 };
        AddChild(new Row
        {
            Place = Place.Fill(), Along = along,
            Children =
            [
                joinButtonGo = MakeButton(LocKey.JOIN, ButtonKind.VERDIGRIS, null),
                requestButtonGo = MakeButton(LocKey.CLAN_ASK_TO_JOIN, ButtonKind.IRON, "Key"),
                cancelRequestButtonGo = MakeButton(LocKey.CLAN_WITHDRAW, ButtonKind.IRON, "Hourglass"),
                invitationContainerGo = new Row { Spacing = 28, Children = [invited, answer] },
            ],
        });
        // The widget is never narrower than 630: a button width of 472 gives 630, one of 800 stays
        // 800.
        Width = MathF.Max(buttonWidth, 630);
        Height = MathF.Max(buttonHeight, answer.Height);

        EmberButton MakeButton(LocKey text, ButtonKind kind, string? symbol) =>
            new() { Text = Localization.Say(text), Kind = kind, Symbol = symbol, Width = buttonWidth, Height = buttonHeight };
    }

    public Clan Clan { get; private set; } = null!;

    public void Show(Clan clan, ClanRequestType? pending)
    {
        Clan = clan;
        cancelRequestButtonGo.Active = pending == ClanRequestType.REQUEST;
        invitationContainerGo.Active = pending == ClanRequestType.INVITATION;
        // With nothing pending, the join type decides: OPEN shows join, INVITE_ONLY shows the
        // request, and another type shows neither.
        joinButtonGo.Active = pending is null && clan.joinType == ClanJoinType.OPEN;
        requestButtonGo.Active = pending is null && clan.joinType == ClanJoinType.INVITE_ONLY;
        joinButtonGo.IsGreyed = requestButtonGo.IsGreyed = ClanJoining.ObstacleToJoin(clan) is not null;
        // Accepting ignores the trophy requirement: a player with 900 of 1000 required trophies
        // finds joining greyed, but not this, unless another obstacle applies.
        answer.yesButton.IsGreyed = ClanJoining.ObstacleToAccept(clan) is not null;
    }
}
