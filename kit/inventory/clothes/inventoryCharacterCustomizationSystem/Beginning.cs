/*
 * Dresses the character once, shortly after the start: OnStart runs Begin, which waits a moment
 * and calls Dress. Dress either gives the model a whole look and then books the pieces it finds
 * there, or sends each piece of a named list through equipObject. Last, Begin hides the body of a
 * character who is in first person by then, if that is wanted.
 */
namespace Qorvel;

/// <remarks>What somebody wears at first: a list of pieces, or a whole look.</remarks>
public partial class inventoryCharacterCustomizationSystem
{
    /// <summary>Seconds until everybody else has begun.</summary>
    const float Moment = .01f;

    public bool setInitialArmorClothPieceList;
    public string initialArmorClothPieceListName = "";
    public List<initialArmorClothInfo> initialArmorClothInfoList = [];
    public bool useCharacterAspectCustomizationTemplate;
    public characterAspectCustomizationTemplate initialCharacterAspectCustomizationTemplate;
    /// <summary>Drawn by lot.</summary>
    public bool useRandomCharacterAspectCustomizationTemplate;
    public List<characterAspectCustomizationTemplate> characterAspectCustomizationTemplateList = [];

    IEnumerator<Wait> Begin()
    {
        yield return Wait.Seconds(Moment);
        if (setInitialArmorClothPieceList && mainCharacterAspectCustomizationUISystemAssigned) Dress();
        if (keepAllCharacterMeshesDisabledActive && Character is { firstPersonActive: true }) checkCameraViewToFirstOrThirdPerson(true);
    }

    void Dress()
    {
        if (mainCharacterCustomizationManager is not { } looks || looks == null) return;

        if (useCharacterAspectCustomizationTemplate)
        {
            looks.setCustomizationFromTemplate(useRandomCharacterAspectCustomizationTemplate ? Chance.Pick(characterAspectCustomizationTemplateList)
                : initialCharacterAspectCustomizationTemplate, true);
            // The look may have replaced pieces that still count as worn; their effects end before
            // those of the new ones begin.
            TakeOffWhatMadeRoom();
            // The model shows these already, so PutOn only books them with their wear and effects,
            // and skips any that stayed on.
            foreach (string name in looks.getCurrentPiecesList().ToArray()) PutOn(name, looks.getArmorClothCategoryByName(name));
        }
        else if (initialArmorClothInfoList.Find(list => list.Name == initialArmorClothPieceListName) is { } list)
            foreach (string name in list.initialArmorClothPieceList)
                if (looks.getArmorClothCategoryByName(name) is { Length: > 0 } category) equipObject(name, category);
    }

    public class initialArmorClothInfo
    {
        public string Name = "";
        public List<string> initialArmorClothPieceList = [];
    }
}
