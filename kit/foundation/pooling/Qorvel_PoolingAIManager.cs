/*
 * Pushes one pooling state to a stored list of AI elements. The list is a snapshot:
 * getAllQorvel_PoolingElementAIOnLevel has to fill it first, as the enabling and disabling methods
 * walk only what it holds and do nothing while it is empty.
 */
namespace Qorvel;

/// <summary>Switches the pooling of all AI characters of a scene on or off.</summary>
public class Qorvel_PoolingAIManager : Behaviour
{
    public bool findDisabledElementsOnSceneGameObjects = true;
    public List<Qorvel_PoolingElementAI> Qorvel_PoolingElementAIList = [];

    /// <summary>
    /// Replaces the list instead of adding to it, so repeated calls leave no duplicates from
    /// earlier searches.
    /// </summary>
    public void getAllQorvel_PoolingElementAIOnLevel() => Qorvel_PoolingElementAIList = findDisabledElementsOnSceneGameObjects
        ? Qorvel_Utils.FindObjectsOfTypeAll<Qorvel_PoolingElementAI>()
        : Scenes.FindAll<Qorvel_PoolingElementAI>();

    public void clearQorvel_PoolingElementAIList() => Qorvel_PoolingElementAIList.Clear();

    public void enableOrDisableAllQorvel_PoolingElementAIOnLevel(bool state)
    {
        foreach (var element in Qorvel_PoolingElementAIList) element.checkEventsOnEnableOrDisablePoolingManagementOnObject(state);
    }

    public void enableAllQorvel_PoolingElementAIOnLevel() => enableOrDisableAllQorvel_PoolingElementAIOnLevel(true);
    public void disableAllQorvel_PoolingElementAIOnLevel() => enableOrDisableAllQorvel_PoolingElementAIOnLevel(false);
}
