namespace EmberAndOath.Client;

/// <summary>A tile for something on sale: the name at the top, the picture in the middle, and at the bottom the price or "Owned".</summary>
public abstract class ShopTile : Stage
{
    protected const float MARGIN = 48, BUTTON_HEIGHT = 130;

    /// <summary>The height that the button and its margins take at the lower edge.</summary>
    protected const float FOOT = MARGIN + BUTTON_HEIGHT + 24;

    protected const float HEAD = 140;

    public readonly PriceButton buyButtonGo = new() { Height = BUTTON_HEIGHT, Width = 0, Grow = 1 };
    public readonly OwnedMark ownedGo = new() { Active = false, Width = 0, Grow = 1 };

    protected readonly Caption titleLabel = new()
    {
        Format = TextStyle.Display(66).Centred.Outlined(5), Place = Place.Top(100, MARGIN, 36, MARGIN),
    };

    protected readonly Row foot = new() { Spacing = 24, Along = Align.END, Place = Place.Bottom(BUTTON_HEIGHT, MARGIN, MARGIN + 6, MARGIN) };

    /// <param name="width">The least width. Tiles on a shelf share the rest in proportion to it.</param>
    protected ShopTile(float width, StageTone tone = StageTone.SOOT)
    {
        Width = width;
        Grow = width;
        Tone = tone;
        Bite = 44;
        AddChild(titleLabel);
        AddChild(foot);
        foot.AddChild(buyButtonGo);
        foot.AddChild(ownedGo);
        buyButtonGo.onClick += ButtonClick_Buy;
    }

    public string buyButtonLabel
    {
        get => buyButtonGo.Text;
        protected set => buyButtonGo.Text = value;
    }

    protected static UserInfo User => InformationController.Instance.UserInfo;

    protected static GameData GameData => InformationController.Instance.GameData;

    public abstract void ButtonClick_Buy();

    /// <summary>Says how long an offer still runs. The text doesn't count down by itself.</summary>
    public static string AvailableFor(int seconds) =>
        Localization.Say(LocKey.BUNDLE_AVAILABLE_FOR, StringUtils.GetTimeString(seconds, true, Localization.SelectedLanguageCursive));

    /// <summary>Adds a part of the picture. It covers the parts that were added earlier, but not the name and the price.</summary>
    protected T Put<T>(T part, Place place) where T : Widget
    {
        part.Place = place;
        AddChild(part).SceneObject.SiblingIndex = titleLabel.SceneObject.SiblingIndex;
        return part;
    }

    protected void ShowOwned(bool isOwned)
    {
        buyButtonGo.Active = !isOwned;
        ownedGo.Active = isOwned;
    }

    /// <summary>For a wide tile, whose button would be too wide if it filled the foot.</summary>
    protected void CentreButton(float width) => foot.Place = Place.At(Spot.BOTTOM, 0, MARGIN + 6, width, BUTTON_HEIGHT);

    /// <summary>For a wide tile: the name stands at the left, above a description, and the price at the right end of the foot.</summary>
    protected void Widen(float roomBesideTitle)
    {
        titleLabel.Format = TextStyle.Display(96).Outlined(7) with { Weight = 900 };
        titleLabel.LocalizesAlignment = true;
        titleLabel.Place = Place.Top(140, 64, 40, roomBesideTitle);
        buyButtonGo.Grow = 0;
        buyButtonGo.Width = 480;
        buyButtonGo.Glow = 60;
        ownedGo.Grow = 0;
        ownedGo.Width = 480;
    }
}
