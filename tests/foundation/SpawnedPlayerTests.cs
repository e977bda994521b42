/*
 * Checks what becomes of copies of a player template that carry a Qorvel_PlayerPrefabSpawner: the
 * first to come is the player at this machine, later ones are avatars that take no input. Template
 * builds what is cloned, and the spawners register with the managers in the scene, which are added
 * before them. The last test stands apart and covers the helpers in Qorvel_Utils that turn models
 * into ragdoll templates and plain meshes.
 */
using Qorvel.Player;

namespace HollowHunt.Tests;

public class SpawnedPlayerTests : SceneTest
{
    /// <summary>
    /// The spawner points at parts of the template, and the clones end up with parts of their own,
    /// as their different ids show below. The place differs from the origin so that a spawner at
    /// work can be told from one that is off.
    /// </summary>
    static SceneObject Template(bool isOn = true)
    {
        var parts = KitCharacter.Make("Player");
        var hub = parts.GetBelow<playerComponentsManager>();
        parts.Add(new AddPlayerSpawned());
        parts.Add(new Qorvel_PlayerPrefabSpawner
        {
            checkPlayerPrefabSpawnOnStartEnabled = isOn, spawnPosition = new(3, 0, 4), spawnRotation = new(0, 90, 0),
            mainPlayerController = hub.mainPlayerController, mainPlayerCamera = hub.mainPlayerCamera, mainPlayerInputManager = hub.mainPlayerInputManager,
            pauseManager = hub.mainPauseManager,
        });
        return parts;
    }

    /// <summary>Also those that come in one and the same frame.</summary>
    [Fact]
    public void The_first_copy_is_the_player_and_all_others_are_avatars_without_input()
    {
        // There are no characters when the managers start; the spawners fill the list.
        playerCharactersManager players = new() { ignoreCheckEmptyCharactersOnStartEnabled = true };
        inputManager table = new();
        gameManager game = new();
        Add(new("Managers") { players, table, game });
        var template = Template();
        // Both are cloned before any frame runs, so they start together and just one of them may
        // become the main player.
        Qorvel_PlayerPrefabSpawner[] made = [.. Enumerable.Range(0, 2).Select(_ => template.Clone().Get<Qorvel_PlayerPrefabSpawner>())];
        Run(.1f);
        // This one comes when the others have long started, and must still be the third.
        made = [.. made, template.Clone().Get<Qorvel_PlayerPrefabSpawner>()];
        Run(.1f);

        Assert.Equal([true, false, false], made.Select(one => one.isMainPlayer));
        Assert.Equal([true, false, false], made.Select(one => one.mainPlayerInputManager.inputEnabled));
        // The ids follow the order of arrival, from 1.
        Assert.Equal([1, 2, 3], made.Select(one => one.mainPlayerInputManager.getPlayerNonLocalAvatarID()));
        Assert.All(made, one => Assert.True(Vector3.Distance(one.mainPlayerController.Transform.Position, new(3, 0, 4)) < .1f));
        Assert.Equal(made.Select(one => one.mainPlayerController), players.playerList.Select(one => one.playerControllerManager));
        // The other managers are pointed at the first copy, and the later ones must not take its
        // place.
        Assert.Equal(made[0].mainPlayerController.SceneObject, game.mainPlayerGameObject);
        Assert.Equal(made[0].pauseManager, table.pauseManager);
    }

    [Fact]
    public void A_spawner_that_is_off_does_nothing()
    {
        var made = Template(isOn: false).Clone().Get<Qorvel_PlayerPrefabSpawner>();
        Run(.1f);
        Assert.False(made.isMainPlayer);
        // It stays at X 0 and doesn't go to the 3 of its spawner.
        Assert.Equal(0, made.mainPlayerController.Transform.Position.X, .01f);
    }

    [Fact]
    public void Models_become_limp_templates_and_plain_things()
    {
        SceneObject model = new("Man") { new Animator { Machine = Survivor.Creature.States, Skeleton = Survivor.Creature.Skeleton } };
        var limp = Qorvel_Utils.createSliceRagdollPrefab(model, null, false, "");
        Assert.Equal("Man Ragdoll (With Slice System)", limp.Name);
        Assert.False(limp.Active);
        // The template is inactive, so its inactive bodies have to be counted too.
        Assert.Equal(11, limp.Clone().GetAllBelow<Body>(inactiveToo: true).Count);
        // The builder is a tool for the making and is not left on the result.
        Assert.Null(limp.Get<ragdollBuilder>());
        Assert.True(limp.Get<surfaceToSlice>().objectIsCharacter);

        Mesh mesh = new MeshBuilder().Box(Vector3.Zero, Vector3.One).Build("Skin");
        Material red = new() { Color = new(1, 0, 0) };
        // The coat is not added to the scene, so what is found there under the new name is the
        // piece that was made.
        Qorvel_Utils.createPieceMeshesObjectsFromSetByName(new("Coat") { new SkinnedMeshRenderer { Meshes = [mesh], Material = red } }, "Plain coat");
        var coat = Scenes.FindAll<MeshRenderer>().Find(one => one.Name == "Plain coat");
        // The mesh is shared, but the material is a copy with the same colour, so changing one
        // leaves the other as it is.
        Assert.True(coat.Mesh == mesh && coat.Material != red && coat.Material.Color == red.Color && coat.Get<SkinnedMeshRenderer>() is null);
    }
}
