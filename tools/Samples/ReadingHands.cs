namespace EmberAndOath.Client;

/// <summary>Finds things by the game's own texts, in whichever language is chosen.</summary>
public static class ReadingHands
{
    extension(Hands hands)
    {
        public void Press(LocKey text, Component? within = null) => hands.Press(Localization.Say(text), within);

        public void Read(LocKey text, params ReadOnlySpan<object?> values) => hands.Read(Localization.Say(text, values));

        public T See<T>(LocKey text) where T : Component => hands.See<T>(Localization.Say(text));

        public void Choose(ChoiceControl dropDown, LocKey text) => hands.Choose(dropDown, Localization.Say(text));
    }
}
