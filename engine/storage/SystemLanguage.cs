using System.Globalization;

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
}
