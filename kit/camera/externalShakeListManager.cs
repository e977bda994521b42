/*
 * Keeps the list of named shakes that headBob takes at its start when its own is empty. It can
 * also hand that list to the head bobs in the scene, or play one entry on all of them.
 */
namespace Qorvel;

/// <summary>The scene's named shakes.</summary>
public class externalShakeListManager : basicSingleManager<externalShakeListManager>, INamedManager
{
    public List<externalShakeInfoListElement> externalShakeInfoList = [];

    public static string getMainManagerName() => "External Shake List Manager";

    public void setShakeInManagerList(externalShakeInfoListElement element, int index)
    {
        if (index >= 0 && index < externalShakeInfoList.Count) externalShakeInfoList[index] = element;
    }

    /// <summary>All characters use this list from now on.</summary>
    public void udpateAllHeadbobShakeList()
    {
        // Each gets this very list, not a copy, so an entry replaced later by
        // setShakeInManagerList reaches them too.
        foreach (var bob in Scenes.FindAll<headBob>()) bob.updateExternalShakeInfoList(externalShakeInfoList);
        Log.Info("All head bob in the scene have been updated with the current shake list");
    }

    /// <summary>Shakes everybody.</summary>
    public void setExternalShakeStateByIndex(int index, bool isFirstPerson)
    {
        if (externalShakeInfoList.ElementAtOrDefault(index) is not { } shake) return;

        // Plays at full strength, without asking the entry's own switches for either view.
        foreach (var bob in Scenes.FindAll<headBob>()) bob.setExternalShakeState(isFirstPerson ? shake.firstPersonDamageShake : shake.thirdPersonDamageShake);
    }
}
