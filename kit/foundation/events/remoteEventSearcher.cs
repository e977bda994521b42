/*
 * Sends a named search's event to many objects at once. activateRemoteEventSearcher picks the
 * search, fills objectsLocatedList from the whole scene or from a sphere, and then passes each
 * object through the filters before remoteEventCall runs the event on its table. The filters are
 * Ignores, for the object, and Wants, for the ID and name of its table.
 */
namespace Qorvel;

/// <summary>Calls named events on all objects of the scene, or of the neighbourhood, that have them.</summary>
public class remoteEventSearcher : Behaviour
{
    public bool remoteEventsEnabled = true;
    /// <summary>The middle of the neighbourhood; its own place when empty.</summary>
    public Transform mainTransformCenter;
    public List<remoteEventSearcherInfo> remoteEventSearcherInfoList = [];
    public bool showDebugPrint;

    [RunTime] public List<SceneObject> objectsLocatedList = [];

    public void activateRemoteEventSearcher(string remoteEventSearcherName)
    {
        if (!remoteEventsEnabled) return;

        // The last search with the name wins. If that one is disabled, an earlier one with the
        // same name isn't tried.
        var search = remoteEventSearcherInfoList.FindLast(s => s.Name == remoteEventSearcherName);
        if (search is not { remoteEventEnabled: true })
        {
            Log.If(showDebugPrint, search is null ? $"remote event name not found {remoteEventSearcherName}" : "remote event not enabled");
            return;
        }

        if (search.useFindObjectsOnScene) FindInScene(search);
        else FindAround(search);

        // Walks a copy, because a called event could change the public list, and a List that
        // changes while it is enumerated throws.
        foreach (var found in objectsLocatedList.ToArray())
        {
            // The && binds first, so Ignores is asked only about an object that exists, and only
            // when ignoreCharacters is on.
            if (found == null || search.ignoreCharacters && search.Ignores(found)) continue;
            if (found.Get<remoteEventSystem>() is not { } table)
            {
                Log.If(showDebugPrint, $"remote event system not found on object {found.Name}");
                continue;
            }
            if (!search.Wants(table)) continue;

            Log.If(showDebugPrint, $"remote event system found on object {found.Name}");
            search.Run(table, search.useRemoveEventInfoList, search.mainRemoveEventInfoList, search.useSameRemoteEventToCall);
        }
    }

    void FindInScene(remoteEventSearcherInfo search)
    {
        // An empty list is searched again even when the search is meant to keep its finds, so
        // objects that appear later can still be found.
        if (!search.useFindObjectsOnEachSearch && objectsLocatedList.Count > 0) return;

        // Distinct keeps an object with several tables from being called once for each of them.
        objectsLocatedList = [.. Qorvel_Utils.FindObjectsOfTypeAll<remoteEventSystem>().Select(t => t.SceneObject).Distinct()];
    }

    void FindAround(remoteEventSearcherInfo search)
    {
        // The own place is stored in the field, so it remains the middle for later searches too.
        if (mainTransformCenter == null) mainTransformCenter = Transform;

        List<Collider> around = [];
        Physics.OverlapSphere(mainTransformCenter.Position, search.radiusToSearch, around, search.radiusLayer);
        objectsLocatedList = around.ConvertAll(c => c.SceneObject);
        Log.If(showDebugPrint, around.Count > 0 ? $"objects found on radius {around.Count}" : "objects not found on radius");
    }

    public class remoteEventSearcherInfo : remoteEventCall
    {
        public string Name;
        public bool remoteEventEnabled = true;
        public bool useRemoveEventInfoList;
        public bool useSameRemoteEventToCall = true;
        public List<remoteEventActivator.removeEventInfo> mainRemoveEventInfoList = [];

        public float radiusToSearch;
        public int radiusLayer;
        /// <summary>Else only what is within the radius.</summary>
        public bool useFindObjectsOnScene;
        /// <summary>Else those that were found the first time.</summary>
        public bool useFindObjectsOnEachSearch = true;

        public bool ignoreCharacters;
        public List<string> tagsToIgnore = [];
        public List<SceneObject> characterObjectToIgnoreList = [];

        public bool searchRemoteEventByID;
        public int remoteEventIDToSearch;
        public bool useSearchRemoteEventByIDList;
        public List<int> remoteEventIDToSearchList = [];
        public bool searchRemoteEventByName;
        public string remoteEventNameToSearch;
        public bool useSearchRemoteEventByNameList;
        public List<string> remoteEventNameToSearchList = [];

        internal bool Ignores(SceneObject found) => tagsToIgnore.Contains(found.Tag) || characterObjectToIgnoreList.Contains(found);

        /// <summary>
        /// Both tests must pass, and a test that is switched off passes by itself. With IDs 2 and 5
        /// listed and the name test off, a table with ID 5 is wanted whatever its name, and one
        /// with ID 3 is not; with both off, all tables are wanted.
        /// </summary>
        internal bool Wants(remoteEventSystem table)
        {
            int id = table.remoteEventSystemID;
            string name = table.remoteEventSystemName;
            return (!searchRemoteEventByID || (useSearchRemoteEventByIDList ? remoteEventIDToSearchList.Contains(id) : remoteEventIDToSearch == id))
                && (!searchRemoteEventByName
                    || (useSearchRemoteEventByNameList ? remoteEventNameToSearchList.Contains(name) : remoteEventNameToSearch == name));
        }
    }
}
