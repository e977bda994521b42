/*
 * Gives the player what the switches in the corner act on: Give hangs the effect components on the
 * character with their settings, and Experiment later fetches each by its type from whoever throws
 * a switch. A switch whose component is left out here finds nothing to start. The hat's cone is
 * shared by the manager, which shows and hides it by name, and by Hat, which ties it to the head.
 * Corner leaves the building of the place to LaboratoryCorner.Build.
 */
namespace HollowHunt;

/// <summary>A visor that tells what one looks at, and a row of switches that do odd things to whoever throws them.</summary>
sealed class Laboratory : Capability
{
    public override string Name => "Laboratory";
    public override string Hint => "Put the visor on and look at the samples, or throw a switch";

    public override KeyAction[] Keys =>
    [
        new("Visor on or off", KeyCode.End) { Pressed = c => new() { Visor(c).enableScanner } },
        .. Wasp.Keys,
    ];

    public override void Give(playerComponentsManager character, SceneObject player)
    {
        player.Add(VisorScreen.Make(character));
        character.Add(new simpleBulletTimeOnCharacterEffect
        {
            characterAnimationSpeed = 1.5f, modelMeshTrailRefreshRate = .12f, meshTrailMaxNumber = 36,
            meshTrailMaterial = new(Shader.UnlitTransparent) { Color = new(.3f, .65f, 1, .28f) },
        });
        character.Add(new pauseAnimationSystem { numberOfFrames = 7 });
        character.Add(new shakeCharacterBodyPartSystem
        {
            shakeRotationSpeed = new(31, 43, 27), shakeRotationAmount = new(9, 16, 7), waitTimeToResetShake = 3, resetShakeSpeed = 3, currentDuration = 4.5f
        });
        character.Add(new hideBodyPartOnCharacterSystem { storeHiddenBodyPartsEnabled = true, timeBulletDuration = 1, timeScale = .3f });
        character.Add(new replaceMaterialSystem { objectToUse = character.SceneObject, materialToReplace = gold });
        character.Add(new simpleLightingModifier());
        Wasp.Give(character);
        // One cone goes to the scene, to the manager's list and to Hat. The manager knows it by
        // Hat.Name, and Experiment.Run asks for it by that same name.
        Hat hat = new() { cone = Cone() };
        character.SceneObject.Add(hat.cone);
        character.Add(new nonEssentialCharacterElementsManager { objectToSelectInfoList = [new() { Name = Hat.Name, objectToSelect = hat.cone }] });
        character.Add(hat);
    }

    public override Corner Corner => new(16, 25, LaboratoryCorner.Build);

    static readonly Material gold = new() { Surface = SurfaceKind.Metal, Color = new(2, 1.45f, .4f), Glow = new(.12f, .075f, .01f), Metal = .4f, Shine = .7f };

    static scannerSystem Visor(playerComponentsManager character) => character.SceneObject.Get<scannerSystem>();

    static SceneObject Cone()
    {
        Site cone = new();
        Material paper = new() { Surface = SurfaceKind.Cloth, Color = new(.8f, .16f, .2f), Size = .2f }, dots = Stuffs.Glow(new Color(1, .8f, .3f) * 1.2f);
        cone.Tube(paper, default, new(0, .24f, 0), .09f, .004f, 16).Ball(dots, new(0, .25f, 0), new(.05f), 8);
        // Seven beads at 51 degrees make 357, almost a full round. The remainder by 3 picks one of
        // three rings, at heights .05, .095 and .14 and radii .077, .061 and .045, which keeps
        // each centre about .005 outside the slanting paper.
        for (int i = 0; i < 7; i++)
            cone.Ball(dots, Vector3.Transform(new(0, .05f + i % 3 * .045f, .077f - i % 3 * .016f), Quaternion.Euler(0, i * 51, 0)), new(.022f), 6);
        SceneObject hat = new(Hat.Name) { cone.Finish() };
        hat.Active = false;
        return hat;
    }
}

/// <summary>Sits on its owner's head, wherever that goes.</summary>
public class Hat : Behaviour
{
    public new const string Name = "Paper hat";

    public SceneObject cone;

    protected override void OnStart()
    {
        var body = Get<Animator>();
        // The parent comes first, because the pose after it is measured from the head bone.
        cone.Transform.SetParent(body.GetBone(Bone.Head));
        cone.Transform.SetLocalPose(new(0, .17f, -.015f), Quaternion.Euler(-8, 0, 5));
    }
}
