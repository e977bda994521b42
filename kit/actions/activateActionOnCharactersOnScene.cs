/*
 * Makes characters in the scene do the same named thing together. activateActionOnCharacters picks
 * a record by name, goes through the playerActionSystem components that Scenes.FindAll returns,
 * and lets Concerns drop those that are excluded or too far away. The rest get the custom action,
 * the remote events or both. The chosen index outlives the call and serves the next one.
 */
namespace Qorvel;

/// <summary>Has all characters of the scene do the same, but for some.</summary>
public class activateActionOnCharactersOnScene : Behaviour
{
    public bool activateActionEnabled = true;
    public List<characterActionInfo> characterActionInfoList = [];
    /// <summary>From where distances count.</summary>
    public Transform playerTransform;

    [RunTime] public int currentCharacterActionInfoIndex;

    public void activateActionOnCharacters(string actionName)
    {
        if (!activateActionEnabled) return;

        // The last record of that name wins, and an unknown name keeps the earlier index: with A,
        // B, A, asking for A gives 2, and a later X repeats 2.
        if (characterActionInfoList.FindLastIndex(a => a.Name == actionName) is var found and >= 0) currentCharacterActionInfoIndex = found;
        if (currentCharacterActionInfoIndex >= characterActionInfoList.Count) return;

        var wanted = characterActionInfoList[currentCharacterActionInfoIndex];
        foreach (var player in Scenes.FindAll<playerActionSystem>())
        {
            if (!Concerns(wanted, player)) continue;

            if (wanted.activateAction) player.activateCustomAction(wanted.Name);
            if (wanted.useRemoteEvents) Qorvel_Utils.activateRemoteEvents(wanted.remoteEventNameList, player.SceneObject);
        }
    }

    bool Concerns(characterActionInfo wanted, playerActionSystem player)
    {
        var character = player.playerTransform.SceneObject;
        // && binds before ||, so the layer counts only with ignoreCharacterByLayer set, and no
        // exclusion counts without ignoreCharacters.
        bool ignored = wanted.ignoreCharacters
            && (wanted.characterObjectToIgnoreList.Contains(character) || wanted.tagsToIgnore.Contains(character.Tag) || wanted.ignoreCharacterByLayer
                && Layers.Has(wanted.layerToIgnore, character.Layer));
        // A character exactly at maxDistance still takes part.
        return !ignored
            && (!wanted.useMaxDistance || Vector3.Distance((playerTransform ?? Transform).Position, player.playerTransform.Position) <= wanted.maxDistance);
    }

    public class characterActionInfo
    {
        /// <summary>Of the custom action.</summary>
        public string Name;
        public bool activateAction;
        public bool ignoreCharacters;
        public List<string> tagsToIgnore = [];
        public bool ignoreCharacterByLayer;
        public int layerToIgnore;
        public List<SceneObject> characterObjectToIgnoreList = [];
        public bool useMaxDistance;
        public float maxDistance;
        public bool useRemoteEvents;
        public List<string> remoteEventNameList = [];
    }
}
