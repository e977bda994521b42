/*
 * Makes a practice post that shows each blow's name, weapon and damage, and sways like a damped
 * spring. Make builds it and ties the health component's damage event to Tell. Tell writes the
 * words, starts the countdown and pushes the post away from the attacker. OnFrame carries the sway
 * on and, once nobody has struck for three seconds, wipes the words and refills the health. Tell
 * and OnFrame share before, shownFor and speed.
 */
namespace HollowHunt;

/// <summary>A padded post that sways when it is struck, and says by what and how hard.</summary>
public class Dummy : Behaviour
{
    static readonly Material leather = new() { Surface = SurfaceKind.Cloth, Color = new(.3f, .17f, .09f), Shine = .25f, Wear = .5f },
        straw = new() { Surface = SurfaceKind.Cloth, Color = new(.68f, .56f, .34f), Size = .3f, Wear = .6f };

    /// <summary>Degrees for each point of damage, how stiffly it stands up again, and seconds that one can read what it says.</summary>
    const float Tilts = 26, Stiff = 130, Damped = 5, Shown = 3;

    public WorldText words;
    public Transform post;

    /// <summary>
    /// The health after the last blow, or -1 if none has come since it was last full. shownFor
    /// counts down the seconds that the words still stay.
    /// </summary>
    float before = -1, shownFor;
    Vector3 tilt, speed;
    health life;

    public static SceneObject Make(Vector3 place, float height)
    {
        MeshBuilder hide = new(), filling = new();
        hide.Cylinder(new(0, .55f, 0), new(0, height, 0), .17f, .19f, 20).Cylinder(new(0, 0, 0), new(0, .55f, 0), .06f, .06f, 12);
        filling.Ball(new(0, height + .15f, 0), new(.13f, .16f, .14f)).Cylinder(new(-.42f, height - .22f, 0), new(.42f, height - .22f, 0), .05f, .05f, 10);
        WorldText words = new() { Size = .24f, FacesCamera = true, Color = new(.8f, .12f, .03f) };
        health life = new() { healthAmount = 1000, maxHealthAmount = 1000, useEventOnDamageWithAttacker = true };
        SceneObject post = new("Post")
        {
            new MeshRenderer { Mesh = hide.Build("Dummy"), Material = leather },
            new SceneObject("Straw") { new MeshRenderer { Mesh = filling.Build("Straw"), Material = straw } }
        };
        Dummy dummy = new() { words = words, post = post.Transform };
        life.eventOnDamageWithAttacker.Add(dummy.Tell);
        // The collider sits on the outer object, which stands still, and only the post within it
        // is turned. So a swaying dummy can be hit in the same place as one at rest.
        return new("Dummy")
        {
            // what sticks in it sways as well
            Position = place, Layer = GameLayers.Characters, Tag = "moving",
            Parts =
            [
                new CapsuleCollider { Radius = .2f, Height = height + .3f, Center = new(0, (height + .3f) / 2, 0) }, life, dummy,
                new meleeAttackSurfaceInfo { surfaceName = nameof(Stuffing.Cloth) }, ImpactSurfaces.Of(Stuffing.Wood),
                new parentAssignedSystem { parentGameObject = post }, post,
                new SceneObject("Chest")
                {
                    Position = new(0, height - .3f, 0), Layer = GameLayers.Unseen,
                    Parts = [new SphereCollider { Radius = .1f, IsTrigger = true }, new pointToLook()]
                },
                new SceneObject("Words") { Position = new(0, height + .62f, 0), Parts = [words] },
            ],
        };
    }

    protected override void OnStart()
    {
        life = Get<health>();
        Fighting.Offer(SceneObject);
        BurningBlade.CanHurt(SceneObject);
    }

    /// <summary>
    /// The damage is the difference to the health after the last blow. From 1000 to 960 it shows
    /// 40, and if the next leaves 945 it shows 15.
    /// </summary>
    public void Tell(SceneObject attacker)
    {
        float lost = (before < 0 ? life.maxHealthAmount : before) - life.healthAmount;
        before = life.healthAmount;
        var hub = attacker?.Get<playerComponentsManager>();
        string blow = BlowOf(attacker?.Get<Animator>()), weapon = hub?.mainGrabbedObjectMeleeAttackSystem?.getCurrentMeleeWeaponName();
        words.Text = $"{(string.IsNullOrEmpty(weapon) ? "" : Translation.Of(weapon) + ": ")}{Translation.Of(blow)}  {lost:0}";
        shownFor = Shown;

        // The height is left out, so a blow from above or below still pushes level. Without an
        // attacker it goes along the dummy's own forward.
        var from = attacker == null ? Transform.Forward : (Transform.Position - attacker.Transform.Position).WithY(0).Normalized;
        // The post turns about the level axis square to the push. 10 points add 65 degrees a
        // second and 40 add 260, where the cap holds, so that a heavy blow doesn't throw it over.
        speed += Transform.ToLocalDirection(Vector3.Cross(Vector3.Up, from)) * MathF.Min(lost, 40) * Tilts / 4;
    }

    /// <summary>What somebody's body does right now.</summary>
    static string BlowOf(Animator body)
    {
        // Without an attacker, an animator or the fighting layer it is plainly a "Hit".
        int layer = body?.LayerIndex(Fighting.Layer) ?? -1;
        if (layer < 0) return "Hit";

        // A blow can land while its state is still being blended in, so the coming state goes
        // first. If there is none, or it leads back to ease, the current one is named.
        string coming = body.NextState(layer).Name, now = body.CurrentState(layer).Name;
        return coming is null or Fighting.AtEase ? now == Fighting.AtEase ? "Hit" : now : coming;
    }

    protected override void OnFrame()
    {
        // The step is capped because the spring would swing ever wider with long ones: with a
        // stiffness of 130 a frame of .2 seconds would already do it.
        float step = MathF.Min(Time.FrameTime, .03f);
        speed -= (tilt * Stiff + speed * Damped) * step;
        tilt += speed * step;
        post.LocalRotation = Quaternion.Euler(tilt.X, 0, tilt.Z);

        // Counts down within the condition, so what follows runs just once, in the frame when the
        // time is up. Each new blow starts the three seconds again.
        if (shownFor <= 0 || (shownFor -= Time.FrameTime) > 0) return;

        words.Text = "";
        life.healthAmount = life.maxHealthAmount;
        // Has to go with the refill. If 900 stayed here while the health is 1000 again, a blow of
        // 40 would show as -60.
        before = -1;
    }
}
