using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>All elements in all their states on one sheet, to be judged side by side.</summary>
internal static class ElementSamples
{
    private static readonly ControlState[] STATES = Enum.GetValues<ControlState>();

    [Sample]
    public static void Sheet(TestStage stage)
    {
        stage.Add(new Ground { Place = Place.Fill() });
        AddButtons(stage);
        AddSealsAndTools(stage);
        AddTabsAndRows(stage);
        AddFields(stage);
        AddCountersAndBars(stage);
    }

    private static void AddButtons(TestStage stage)
    {
        (ButtonKind Kind, string Text)[] kinds = [(ButtonKind.EMBER, "Play"), (ButtonKind.VERDIGRIS, "240"), (ButtonKind.IRON, "Cancel"), (ButtonKind.WAX, "Surrender")];
        AddHeading(stage, "Buttons", 60, 56);
        foreach (ControlState state in STATES)
        {
            int column = (int)state;
            AddNote(stage, state.ToString()[..1] + state.ToString()[1..].ToLowerInvariant(), 220 + column * 356, 116);
            for (int row = 0; row < kinds.Length; row++)
            {
                stage.Add(new EmberButton
                {
                    Kind = kinds[row].Kind,
                    Text = kinds[row].Text,
                    TextSize = 54,
                    Picture = kinds[row].Kind == ButtonKind.VERDIGRIS ? "softcurrency" : null,
                    Place = Place.At(Spot.TOP_LEFT, 60 + column * 356, 146 + row * 158, 320, 118),
                }).ShowAs(state);
            }
        }
    }

    private static void AddSealsAndTools(TestStage stage)
    {
        AddHeading(stage, "Seals and pieces", 60, 822);
        (SealKind Kind, string? Symbol, string Name)[] seals =
            [(SealKind.ACT, null, "Act"), (SealKind.CONFIRM, "Accept", "Confirm"), (SealKind.WAITING, "Hourglass", "Waiting"), (SealKind.SWORN, "Flame", "Sworn")];
        for (int i = 0; i < seals.Length; i++)
        {
            stage.Add(new Seal
            {
                Kind = seals[i].Kind,
                Symbol = seals[i].Symbol,
                Text = seals[i].Symbol is null ? "End turn" : "",
                Radius = 112,
                Place = Place.At(Spot.TOP_LEFT, 68 + i * 260, 878),
            });
            AddNote(stage, seals[i].Name, 180 + i * 260, 1134);
        }

        stage.Add(new ToolButton { Symbol = "Menu", Place = Place.At(Spot.TOP_LEFT, 1093, 915) });
        stage.Add(new ToolButton { Symbol = "Orders", Count = 4, Place = Place.At(Spot.TOP_LEFT, 1293, 915) });
        stage.Add(new RoundButton { Symbol = "Settings", Radius = 72, Place = Place.At(Spot.TOP_LEFT, 1498, 918) });
        stage.Add(new RoundButton { Symbol = "Close", Radius = 72, Place = Place.At(Spot.TOP_LEFT, 1668, 918) });
        AddNote(stage, "Tools", 1280, 1134);
        AddNote(stage, "Round", 1655, 1134);
    }

    private static void AddTabsAndRows(TestStage stage)
    {
        const float X = 1960;
        (string Name, ControlState State)[] shown =
            [("Selected", ControlState.REST), ("Rest", ControlState.REST), ("Hover", ControlState.HOVER), ("Disabled", ControlState.DISABLED)];
        AddHeading(stage, "Tabs", X, 56);
        AddHeading(stage, "Rows", X, 270);
        for (int i = 0; i < shown.Length; i++)
        {
            stage.Add(new Tab { Text = shown[i].Name, IsOn = i == 0, Place = Place.At(Spot.TOP_LEFT, X + i * 456, 96, 430, 110) }).ShowAs(shown[i].State);

            ControlState state = i == 0 ? ControlState.REST : shown[i].State;
            var row = new ListRow { IsOwn = i == 1, Interactable = state != ControlState.DISABLED, Place = Place.At(Spot.TOP_LEFT, X, 308 + i * 96, 880, 86) };
            row.AddChild(new Label { Text = i == 1 ? "Yourself" : shown[i].Name, Format = TextStyle.Body(40, 700).In(row.TextColor), Place = Place.Fill(40, 0, 40, 0) });
            row.AddChild(new Label { Text = "1,996", Format = TextStyle.Body(40, 700).In(row.ValueColor).AtRight, Place = Place.Fill(40, 0, 40, 0) });
            stage.Add(row).ShowAs(state);
        }
    }

    private static void AddFields(TestStage stage)
    {
        const float X = 2900;
        AddHeading(stage, "Fields", X, 270);
        (string Text, FieldState State, SKColor Color)[] fields =
        [
            ("Name", FieldState.REST, Palette.TEXT_FAINT), ("Aldric", FieldState.FOCUS, Palette.TEXT),
            ("Al", FieldState.ERROR, Palette.TEXT), ("Locked", FieldState.DISABLED, Palette.TEXT_DISABLED),
        ];
        for (int i = 0; i < fields.Length; i++)
        {
            stage.Add(new FieldFrame
            {
                State = fields[i].State,
                Place = Place.At(Spot.TOP_LEFT, X, 308 + i * 112, 420, 96),
                Children = [new Label { Text = fields[i].Text, Format = FieldFrame.TextFormat.In(fields[i].Color), Place = Place.Fill(FieldFrame.MARGIN, 0, FieldFrame.MARGIN, 0) }],
            });
        }

        for (int i = 0; i < 4; i++)
            stage.Add(new ToggleSwitch { IsOn = i % 2 == 0, Interactable = i < 2, Place = Place.At(Spot.TOP_LEFT, X + 480 + i % 2 * 200, 312 + i / 2 * 112) });
        stage.Add(new Slider { Value = 0.6f, Place = Place.At(Spot.TOP_LEFT, X + 480, 552, 370, 84) });
        stage.Add(new DropDownFrame { Text = "English", Place = Place.At(Spot.TOP_LEFT, X + 470, 644, 390, 96) });
    }

    private static void AddCountersAndBars(TestStage stage)
    {
        const float X = 1960;
        AddHeading(stage, "Counters and bars", X, 790);
        stage.Add(new CurrencyCounter { Picture = "softcurrency", Text = "12,450", HasPlus = true, Place = Place.At(Spot.TOP_LEFT, X, 828) });
        stage.Add(new CurrencyCounter { Picture = "hardcurrency", Text = "320", Place = Place.At(Spot.TOP_LEFT, X + 370, 828, 300, 92) });
        float[] badges = [702, 768, 855];
        int[] counts = [3, 12, 120];
        for (int i = 0; i < badges.Length; i++)
            stage.Add(new Badge { Count = counts[i], Place = Place.At(Spot.TOP_LEFT, X + badges[i], 846) });

        (ProgressKind Kind, float Share, string Text)[] bars =
            [(ProgressKind.COPIES, 0.6f, "12 / 20"), (ProgressKind.READY, 1, "31 / 30"), (ProgressKind.HIGHEST, 1, "MAX"), (ProgressKind.EMBER, 0.68f, "34 / 50")];
        for (int i = 0; i < bars.Length; i++)
            stage.Add(new ProgressBar { Kind = bars[i].Kind, Share = bars[i].Share, Text = bars[i].Text, Place = Place.At(Spot.TOP_LEFT, X + i * 460, 960, 420, 52) });
    }

    private static void AddHeading(TestStage stage, string text, float x, float middle) =>
        stage.Add(new Label { Text = text, Format = TextStyle.Display(50).In(Palette.BRASS.Bright), Place = Place.At(Spot.TOP_LEFT, x, middle - 40, 800, 80) });

    private static void AddNote(TestStage stage, string text, float middleX, float middle) =>
        stage.Add(new Label { Text = text, Format = TextStyle.Body(34).In(Palette.Rgb(0xB9CFCB)).Centred, Place = Place.At(Spot.TOP_LEFT, middleX - 200, middle - 30, 400, 60) });

    private sealed class Ground : Widget
    {
        private static readonly Gradient SEA = new(Palette.Rgb(0x1E3A40), Palette.Rgb(0x12252A));

        protected override void Draw(SKCanvas canvas)
        {
            var room = SKRect.Create(Width, Height);
            canvas.Fill(room, SEA.Down(0, Height));
            canvas.Grain(room);
        }
    }
}
