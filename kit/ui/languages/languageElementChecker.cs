/*
 * Gives scene elements their text in the current language. Callers use updateLanguageOnElement,
 * and subclasses override the overload that takes the language. Texts come from the element's own
 * list through In, or, for labels, from UIElementsLocalizationManager by key.
 */
namespace Qorvel
{
    /// <summary>Something with a text of its own for each language.</summary>
    public class languageElementChecker : Behaviour
    {
        public List<UIElementLanguageInfo> UIElementLanguageInfoList = [];

        /// <summary>
        /// Only fetches the language and forwards it, so overriding the other overload covers both.
        /// </summary>
        public virtual void updateLanguageOnElement() => updateLanguageOnElement(Qorvel_Utils.getCurrentLanguage());
        public virtual void updateLanguageOnElement(string currentLanguage) { }

        /// <summary>
        /// The name must match exactly, capitals included; null when the language has no entry.
        /// </summary>
        private protected UIElementLanguageInfo In(string language) => UIElementLanguageInfoList.Find(info => info.language == language);

        public class UIElementLanguageInfo
        {
            public string language, textContent, extraTextContent;
        }
    }

    /// <summary>Names a device and what can be done with it.</summary>
    public class languageElementDeviceChecker : languageElementChecker
    {
        public deviceStringAction mainDeviceStringAction;

        public override void updateLanguageOnElement(string currentLanguage)
        {
            // A language without an entry leaves the device with the words it had.
            if (In(currentLanguage) is not { } info) return;

            mainDeviceStringAction.deviceName = info.textContent;
            mainDeviceStringAction.setDeviceAction(info.extraTextContent);
        }
    }
}

namespace Qorvel.Localization
{
    /// <summary>Translates a label by its key, or by its own first text.</summary>
    public class languageCheckerUIElement : languageElementChecker
    {
        /// <summary>The first one below when empty.</summary>
        public Label mainText;
        /// <summary>Asks the table of labels; else the list above.</summary>
        public bool useLanguageLocalizationManager = true;
        public string localizationKey = "";
        public bool checkEmptyKey = true;
        public bool setFullTextWithCapsEnabled;
        public bool showDebugPrint;

        bool localizationKeyAssigned;

        public override void updateLanguageOnElement(string currentLanguage)
        {
            if (mainText == null) mainText = GetBelow<Label>(inactiveToo: true);
            if (mainText == null) return;

            if (checkEmptyKey)
            {
                // A label reading "Play" with no key gets the key "Play" and keeps it when its
                // text becomes a translation. The flag matters for a label that was empty the
                // first time: text written into it later isn't taken for a key.
                if (!localizationKeyAssigned && string.IsNullOrEmpty(localizationKey)) localizationKey = mainText.Text;
                localizationKeyAssigned = true;
                Log.If(showDebugPrint, $"{localizationKeyAssigned} {localizationKey} {mainText.Text}");
            }

            // Capitals are applied only to text from the table; text from the list is shown as
            // written, and without an entry the label stays unchanged.
            if (useLanguageLocalizationManager)
            {
                string text = UIElementsLocalizationManager.GetLocalizedValue(localizationKey);
                mainText.Text = setFullTextWithCapsEnabled ? text.ToUpperInvariant() : text;
            }
            else if (In(currentLanguage) is { } info) mainText.Text = info.textContent;
            else return;

            Log.If(showDebugPrint, $"{currentLanguage} {mainText.Text}");
        }
    }
}
