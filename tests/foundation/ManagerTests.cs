/*
 * Checks how single managers get into a scene and how they are reached. mainManagerAdministrator
 * holds a list of templates and makes a manager at the start or on demand, and
 * Qorvel_Utils.Manager hands out the one that exists or has it made. mapCreator serves as the
 * example of a manager with a static Instance that has to follow the scene. The last two tests
 * cover the answers of Qorvel_Utils without managers and the lookup of templates by name in
 * prefabsManager.
 */
namespace HollowHunt.Tests;

public class ManagerTests : SceneTest
{
    /// <summary>
    /// Without atStart the entry just waits in the list until somebody asks for its manager.
    /// </summary>
    static mainManagerAdministrator.mainManagerInfo Entry(string name, SceneObject template, bool atStart = false) =>
        new() { Name = name, mainManagerPrefab = template, spawnManagerOnAwakeEnabled = atStart };

    [Fact]
    public void A_scene_brings_in_what_it_lacks_when_it_starts_or_when_somebody_asks()
    {
        SceneObject list = new("List") { new inventoryListManager() }, map = new("Map") { new mapCreator() },
            words = new("Words") { new gameLanguageSelector() };
        // It has the name of the template and no selector on it. It must be in the scene before
        // the administrator, which looks for it when it is added.
        Add(new("Words"));
        Add(new("Administrator")
        {
            new mainManagerAdministrator
            {
                mainManagerInfoList =
                {
                    Entry("Main Inventory Manager", list, atStart: true), Entry("Main Game Language Selector", words, atStart: true), Entry("Map Creator", map)
                },
            },
        });

        // No frame has run yet: the administrator does its work for the start while it is being
        // added.
        Assert.Single(Scenes.FindAll<inventoryListManager>());
        Assert.Empty(Scenes.FindAll<gameLanguageSelector>()); // an object with the template's name is taken for the manager
        // The entry for the map isn't marked for the start, so nothing has made it.
        Assert.Null(mapCreator.Instance);

        // The first request makes the manager from the administrator's list, and a later one has
        // to return the same object.
        var made = Qorvel_Utils.Manager<mapCreator>();
        Assert.Equal("Map", made.Name);
        Assert.Same(made, mapCreator.Instance);
        Assert.Same(made, Qorvel_Utils.Manager<mapCreator>());
        Assert.Single(Scenes.FindAll<mapCreator>());
    }

    [Fact]
    public void A_manager_that_stands_in_the_scene_under_another_name_is_taken()
    {
        // The object's name fits neither the entry nor its template, so it can be found by its
        // type alone.
        var map = new mapCreator();
        Add(new("The map of this house") { map });
        var administrator = new mainManagerAdministrator { mainManagerInfoList = { Entry("Map Creator", new("Map") { new mapCreator() }) } };
        Add(new("Administrator") { administrator });

        administrator.addMainManagerToSceneWithType("Map Creator", typeof(mapCreator), true);
        // The entry remembers the manager it found, and the template is not used for a second one.
        Assert.Same(map, administrator.mainManagerInfoList[0].mainManagerOnScene);
        Assert.Single(Scenes.FindAll<mapCreator>());
    }

    [Fact]
    public void Of_two_managers_of_a_kind_the_second_goes_and_the_next_scene_has_its_own()
    {
        var first = Add(new("First") { new mapCreator() });
        var second = Add(new("Second") { new mapCreator() });
        // The second is looked at after a frame, when its removal has been carried out.
        RunFrame();
        Assert.True(second.IsDestroyed);
        Assert.Equal("First", mapCreator.Instance.Name);

        // Instance has to be empty as soon as its owner is gone. If it still held the first, the
        // third would count as a second one and go.
        first.DestroyNow();
        Assert.Null(mapCreator.Instance);
        Add(new("Third") { new mapCreator() });
        Assert.Equal("Third", mapCreator.Instance.Name);
    }

    /// <summary>
    /// Callers get a usable value or null, not an exception, when the scene has no manager to ask.
    /// </summary>
    [Fact]
    public void Without_any_manager_everything_has_an_answer()
    {
        Assert.Equal("English", Qorvel_Utils.getCurrentLanguage());
        Assert.Equal(-1, Qorvel_Utils.getMaxDurabilityValueOnObjectByName("Lamp"));
        Assert.Equal("", Qorvel_Utils.getMainDataPath());
        Assert.Null(Qorvel_Utils.findMainPlayerCameraTransformOnScene());
        Assert.Null(Qorvel_Utils.spawnObjectFromPrefabsManager("Lamp"));
    }

    [Fact]
    public void Templates_are_found_in_upper_and_lower_case_the_first_category_first()
    {
        // Neither is added to the scene, so what turns up there has been made from them.
        SceneObject lamp = new("Old lamp"), other = new("New lamp");
        prefabsManager prefabs = new()
        {
            prefabTypeInfoList =
            {
                new() { Name = "Lights", prefabInfoList = { new() { Name = "Lamp", prefabGameObject = lamp, positionToSpawnOffset = .5f } } },
                new() { Name = "More", prefabInfoList = { new() { Name = "lamp", prefabGameObject = other }, new() { Name = "Nothing" } } },
            },
        };
        Add(new("Prefabs") { prefabs });

        // Both "Lamp" and "lamp" fit, and the first category wins. Despite its name the call
        // returns the template itself, not a copy.
        Assert.Same(lamp, Qorvel_Utils.spawnObjectFromPrefabsManager("LAMP"));
        Assert.Equal(0, prefabs.getPrefabSpawnOffset("Chair"));

        prefabs.spawnPrefabByName("laMP");
        // The copy stands at the origin, raised by the .5 that its entry gives as offset.
        Assert.Equal(("Old lamp", new Vector3(0, .5f, 0)), (prefabs.lastPrefabCreated.Name, prefabs.lastPrefabCreated.Transform.Position));
        AssertLogged("Lamp prefab added to the scene");

        prefabs.spawnPrefabByName("Chair");
        // The name is put in lower case for the search, and the warning shows it that way.
        AssertLogged("WARNING: No prefab found with the name chair.");
        // Category 1, entry 1 is "Nothing", which exists but has no template.
        prefabs.placePrefabInScene(1, 1);
        AssertLogged("WARNING: prefab gameObject is empty, make sure");
        // There are categories 0 and 1, so 2 lies past the end and has a warning of its own.
        prefabs.placePrefabInScene(2, 0);
        AssertLogged("WARNING: prefab gameObject is empty or not assigned");
    }
}
