/*
 * Passes a country to the flag image and switches the whole scene object off for values up to
 * UNSUPPORTED.
 */
namespace EmberAndOath.Client;

/// <summary>Shows a country's flag, and nothing for a player without one.</summary>
public sealed class FlagView : Component
{
    public required Flag flagImage;

    private Country country;
    /// <summary>
    /// Lets the first assignment through even if it equals the field's default value.
    /// </summary>
    private bool countrySet;

    public Country Country
    {
        get => country;
        set
        {
            if (countrySet && country == value)
                return;

            country = value;
            countrySet = true;
            UpdateUI();
        }
    }

    public void UpdateUI()
    {
        SceneObject.Active = country > Country.UNSUPPORTED;
        flagImage.Country = country;
    }
}
