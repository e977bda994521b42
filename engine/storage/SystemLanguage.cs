using System.Globalization;
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The language that the player's system speaks.</summary>
public static class SystemLanguage
{
    /// <summary>In English, such as "German".</summary>
    public static string Name
    {
        get
        {
            var culture = CultureInfo.CurrentUICulture;
            while (!culture.IsNeutralCulture && culture.Parent != CultureInfo.InvariantCulture) culture = culture.Parent;
            return culture.Equals(CultureInfo.InvariantCulture) ? "English" : culture.EnglishName;
        }
    }

    /// <summary>Where the player lives, and how dates are written there.</summary>
    public static CultureInfo Region { get; private set; }

    /// <summary>Only texts are in the player's language: numbers and letters mean the same everywhere, in whatever program has loaded the engine.</summary>
#pragma warning disable CA2255 // meant for libraries that others use
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void SpeakPlainly() => (Region, CultureInfo.DefaultThreadCurrentCulture) = (CultureInfo.CurrentCulture, CultureInfo.InvariantCulture);
}
