/*
 * Shows one card on offer and, in its corner, the player who will get it. A pool fills the item
 * through Initialize, which stops a flight and resets place and scale. The two marking methods
 * share ShowReceiver and differ only in the picked and grey look. MoveTo flies the card to a slot,
 * and Animating stays true until that routine is finished, so that callers can wait for it.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>One card on offer. It is grey while another one of its pair is picked, but can be picked instead.</summary>
public sealed class CardDraftTupleCardItem : Widget, IPoolObject<CardType>
{
    private const float CARD = 496, FLIGHT_SECONDS = 0.5f;

    public readonly CardView cardView = new() { Size = CARD };

    private readonly AvatarHexagon receiver = new() { Size = 116, Place = Place.At(Spot.TOP_RIGHT, -28, -18) };
    private Routine? flight;

    public CardDraftTupleCardItem(Action<CardType> select)
    {
        Width = cardView.Width;
        Height = CARD;
        Touchable = false;
        Children = [cardView, receiver];
        // Reads CardType at the moment of the tap, so this one subscription stays right when the
        // pool gives the item another card.
        cardView.onClick += () => select(CardType);
    }

    public CardType CardType { get; private set; }

    public bool Animating => flight is { IsFinished: false };

    public void Initialize(CardType cardType)
    {
        // A flight that still ran would go on moving the card after the reset below.
        flight?.Stop();
        CardType = cardType;
        // NONE keeps the item but hides its card.
        cardView.Active = cardType != CardType.NONE;
        if (cardView.Active)
            cardView.ShowNameOnly(cardType);
        cardView.Place = Place.At(Spot.CENTRE);
        cardView.Transform.LocalScale = Vector3.One;
        SetDefaultState();
    }

    public void SetDefaultState()
    {
        cardView.IsPicked = false;
        receiver.Active = false;
    }

    public void SetSelectedState(Player picker) => ShowReceiver(isPicked: true, picker);

    public void SetDisabledState(Player other) => ShowReceiver(isPicked: false, other);

    public void SetButtonEnabled(bool isEnabled) => cardView.Touchable = cardView.Interactable = isEnabled;

    public void MoveTo(RectTransform slot)
    {
        // Both ends are read once, in world space, because the card and the slot have different
        // parents.
        Vector3 from = cardView.Transform.Position, to = slot.MiddleInWorld();
        flight = StartRoutine(Routines.Over(FLIGHT_SECONDS, share =>
        {
            share = Motion.SpeedingUp.Evaluate(share);
            cardView.Transform.Position = Vector3.Lerp(from, to, share);
            // Shrinks the card to the slot's height: for a slot 248 high the scale ends at 248 /
            // 496 = 0.5.
            cardView.Transform.LocalScale = new Vector3(float.Lerp(1, slot.Height / CARD, share));
        }));
    }

    private void ShowReceiver(bool isPicked, Player player)
    {
        cardView.IsPicked = isPicked;
        cardView.SetGrayscale(!isPicked);
        receiver.Avatar = player.AvatarType;
        receiver.PlayerColor = player.ColorType;
        receiver.Active = true;
    }
}
