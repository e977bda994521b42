/*
 * Moves blendshape weights and chosen accessories between the character's manager and two lists
 * that are kept here. Storing fills the lists, setting hands them back, and both first look for
 * the manager and do nothing while there is none.
 */
namespace Qorvel;

/// <summary>Carries a player's look between the saved game and the model that has it.</summary>
public class characterCustomizationBlendshapesHelper : Behaviour
{
    public SceneObject playerGameObject;
    public characterCustomizationManager mainCharacterCustomizationManager;

    [RunTime] public List<characterCustomizationManager.temporalBlendshapeInfo> temporalBlendshapeInfoList = [];
    [RunTime] public List<string> temporalCurrentAccessoriesList = [];
    [RunTime] public bool componentLocated;

    /// <summary>
    /// Once the manager is found it isn't looked for again; a failed search is repeated at the next
    /// call.
    /// </summary>
    public void checkMainCHaracterCustomizatationManager()
    {
        if (componentLocated) return;

        if (mainCharacterCustomizationManager == null) mainCharacterCustomizationManager = playerGameObject?.GetBelow<characterCustomizationManager>();
        componentLocated = mainCharacterCustomizationManager != null;
    }

    public void storeBlendshapesCustomization()
    {
        checkMainCHaracterCustomizatationManager();
        if (!componentLocated) return;

        // Neither list is a copy: the manager refills and returns one of its own, and the
        // accessories are its live list.
        temporalBlendshapeInfoList = mainCharacterCustomizationManager.getTemporalBlendshapeInfoList();
        temporalCurrentAccessoriesList = mainCharacterCustomizationManager.currentAccessoriesList;
    }

    public void setBlendshapeList()
    {
        checkMainCHaracterCustomizatationManager();
        if (!componentLocated) return;

        mainCharacterCustomizationManager.setBlendshapeList(temporalBlendshapeInfoList);
        mainCharacterCustomizationManager.setCurrentAccessoriesList(temporalCurrentAccessoriesList);
    }
}
