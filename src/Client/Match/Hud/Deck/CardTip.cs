using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>A balloon with the name and the effect of the card that is pointed at or focused. The hexagons have no room for texts.</summary>
public sealed class CardTip : Widget
{
    private const float DELAY = 0.35f, SCREEN_EDGE = 48;

    private readonly HelpBalloon balloon = new() { Active = false };
    private Control? explained;

    public CardTip()
    {
        Touchable = false;
        Place = Place.Fill();
        AddChild(balloon);
    }

    /// <summary>Shows the balloon from now on whenever the pointer or the keyboard's focus rests on this card.</summary>
    /// <param name="content">Gives the card of the slot, whose level decides the amounts in the text.</param>
    public void Explain(HandCard card, Func<Card?>? content = null) => card.OnStateChanged += state =>
    {
        if (state is ControlState.HOVER or ControlState.FOCUSED && IsActiveAndEnabled)
        {
            Hide();
            explained = card;
            StartRoutine(Routines.After(DELAY, () => Show(card, content?.Invoke())));
        }
        else if (explained == card)
        {
            Hide();
        }
    };

    public void Hide()
    {
        StopAllRoutines();
        balloon.Active = false;
        explained = null;
    }

    private static string DescribeEffect(Card card)
    {
        // The first title is that of the level.
        IEnumerable<string> titles = card.Type.GetTableTitles().Skip(1);
        string[] amounts = CardLevelTable.GetRows(card.Type).ElementAtOrDefault(card.Level - 1) ?? [];
        return string.Concat(titles.Zip(amounts, (title, amount) => $"<br>{title} <b>{amount}</b>"));
    }

    private void Show(HandCard card, Card? content)
    {
        if (!card.IsActiveAndEnabled || UIBalloonHelpViewController.Instance.IsOpen())
            return;

        string name = Localization.LocalizeKey(card.Type.GetNameKey());
        string description = Localization.LocalizeKey(card.Type.GetDescriptionKey());
        string effect = content is null ? "" : DescribeEffect(content);
        balloon.Text = Localization.Prepare($"<font=display><size=124%>{name}</size></font><br>{description}{effect}");
        Vector2 top = ToLocal(card.Rect.MiddleInWorld()) + new Vector2(Width, Height + card.Height) / 2;
        float left = Math.Clamp(top.X - balloon.Width / 2, SCREEN_EDGE, Width - balloon.Width - SCREEN_EDGE);
        balloon.Place = Place.At(Spot.BOTTOM_LEFT, left, top.Y + HelpBalloon.REACH, balloon.Width, balloon.Height);
        balloon.PointerAt = (top.X - left) / balloon.Width;
        balloon.Active = true;
    }
}
