/*
 * Builds a shield ability that holds incoming projectiles in front of its owner, and the component
 * that gives it light and sound. Make hangs a trigger surface, a bowl mesh, a beam and a hum on
 * the body and ties them to one playerShieldSystem. ShieldLook then watches that system frame by
 * frame, compares the number of stored projectiles with the last count and turns the difference
 * into flashes and sounds. It also switches damage blocking in the owner's health on and off along
 * with the shield.
 */
namespace HollowHunt;

/// <summary>A bowl of light before its owner: what is shot at him hangs in it, until he sends it back.</summary>
static class ShieldOfLight
{
    internal static readonly Color Color = new(.25f, 1.1f, 1.5f);

    /// <summary>Metres of the bowl, and from its middle to its owner's chest.</summary>
    const float Wide = 1.7f, Before = .85f;

    /// <summary>
    /// Make is only handed over here, not run: static fields are set from top to bottom, so
    /// Honeycomb and Hum, which it reads, are still unset at this point.
    /// </summary>
    public static readonly Ability Ability = new("Shield", new Sigil().Line((0, .8f), (.6f, .55f), (.6f, 0), (.35f, -.5f), (0, -.8f), (-.35f, -.5f),
        (-.6f, 0), (-.6f, .55f),
        (0, .8f)), Make)
    {
        Says = "Catches what is shot at you; press again to send it back", Gesture = Clips.HoldHandUp
    };

    static playerShieldSystem Make(playerComponentsManager character)
    {
        var (body, view) = (character.SceneObject, character.mainPlayerCamera);
        // One surface, used three times: it sits beside the trigger, the ability gets it as
        // armorSurfaceManager, and ShieldLook counts its projectilesStored.
        armorSurfaceSystem catches = new() { armorOwner = body, throwProjectilesToPreviousOwnerEnabled = false };
        MeshRenderer bowl = new() { Mesh = Bowl(), Material = new(Shader.Glowing) { Color = Color, Texture = Honeycomb }, CastsShadows = false };
        SceneObject shield = new("Shield")
        {
            Position = new(0, 1.2f, 0),
            Parts = [new SceneObject("Surface")
            {
                Layer = GameLayers.Armor, Position = new(0, 0, Before), Parts = [catches, new BoxCollider { Size = new(Wide, Wide, .12f), IsTrigger = true },
                    bowl]
            }],
        };
        // Switched off before it joins the body, so the shield starts lowered.
        shield.Active = false;
        body.Add(shield);

        SceneObject sparks = new("Sparks") { new Burst { Seconds = 0, Puffs = [new(Sprays.PlasmaSparks, 0, 80)] } };
        laserPlayer carriesOn = new()
        {
            layer = Firearm.Targets, laserDamage = .8f, reflactionLimit = 0, maxWidth = .05f, minWidth = .5f, player = body,
                mainCameraTransform = view.lookTransform,
                hitSparks = sparks,
        };
        // Starts at the middle of the bowl: 1.2 up and .85 ahead, which is the shield's height
        // plus the offset of its surface.
        SceneObject beam = new("Beam that is carried on")
        {
            Position = new(0, 1.2f, Before), Parts = [new LineRenderer { Material = new(Shader.Glowing) { Color = new(3, .25f, .15f) } }, carriesOn, sparks]
        };
        beam.Active = false;
        body.Add(beam);

        SoundSource hum = new() { Sound = Hum, Loop = true, Volume = .6f, NearDistance = 2, FarDistance = 20 };
        body.Add(new SceneObject("Hum of a shield") { hum });
        playerShieldSystem ability = new()
        {
            useInputOnPressDown = true, updateAbilityActive = true, canUsePressDownInputIfPlayerBusy = true, deactivateAbilityWhenChangeToAnother = true,
            useEnergyOnAbility = true, useEnergyWithRate = true, energyAmountUsed = .12f,
            shieldEnabled = true, layerToDamage = Firearm.Targets, shield = shield, armorSurfaceManager = catches, playerLaserGameObject = beam,
            laserPlayerManager = carriesOn, pivotCameraTransform = view.lookTransform, playerCameraTransform = view.Transform,
            mainCameraTransform = view.lookTransform, playerCollider = body.Get<Collider>(),
        };
        body.Add(new ShieldLook { shield = ability, bowl = bowl, hum = hum });
        return ability;
    }

    /// <summary>Part of a ball, seen from both sides.</summary>
    static Mesh Bowl()
    {
        // The depth grows with the square of the distance: the rim, .85 from the middle, lies .85
        // * .85 * .42 = .30 further back, towards the owner.
        const int Rings = 8, Sides = 32;
        const float Bend = .42f;
        MeshBuilder shape = new();
        for (int ring = 0; ring < Rings; ring++)
            for (int side = 0; side < Sides; side++)
            {
                // For the last side, side + 1 is 32, a full turn, which meets side 0 and closes
                // the bowl. In ring 0, a and d both lie in the middle, so these quads shrink to
                // triangles.
                Vector3 a = At(ring, side), b = At(ring + 1, side), c = At(ring + 1, side + 1), d = At(ring, side + 1);
                shape.Quad(a, b, c, d).Quad(d, c, b, a);
            }
        var mesh = shape.Build("Bowl of light");
        // the picture lies flat on it
        for (int i = 0; i < mesh.Uvs.Length; i++) mesh.Uvs[i] = new(mesh.Positions[i].X / Wide + .5f, mesh.Positions[i].Y / Wide + .5f);
        mesh.Changed();
        return mesh;

        static Vector3 At(int ring, int side)
        {
            float far = Wide / 2 * ring / Rings;
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / Sides);
            return new(cos * far, sin * far, -far * far * Bend);
        }
    }

    /// <summary>Bright at its edge, and nearly nothing where its owner looks through.</summary>
    static readonly Texture Honeycomb = Draw();

    static Texture Draw()
    {
        const int Size = 256;
        const float Cells = 9;
        Picture picture = new(Size, Size);
        for (int y = 0; y < Size; y++)
            for (int x = 0; x < Size; x++)
            {
                // Takes the middle of each pixel, so x runs evenly from -.996 to .996 and the
                // picture is symmetrical.
                Vector2 at = new((x + .5f) / Size * 2 - 1, (y + .5f) / Size * 2 - 1);
                // The rim is a soft ring, 1 at .94 of the radius and down to about .17 at the
                // outer edge. Cells are 1 wide, so scaling by 9 / 2 puts nine of them across the
                // picture.
                float far = at.Length(), rim = MathF.Exp(-MathF.Pow((far - .94f) / .045f, 2)), edge = EdgeOfCell(at * Cells / 2);
                // In the middle a cell gives .02 and its lines .09; at the rim light comes near 1
                // even between lines. Beyond the radius it is black, but the bowl's coordinates
                // end there.
                float light = far > 1 ? 0 : .02f + .05f * far * far + rim * .9f + edge * (.07f + .6f * far * far * far);
                picture[x, y] = new(light, light, light, 1);
            }
        return new(picture);
    }

    /// <summary>1 on the lines between six-sided cells.</summary>
    static float EdgeOfCell(Vector2 p)
    {
        Vector2 step = new(1, MathF.Sqrt(3));
        // Centres of six-sided cells form two rectangular grids, shifted by half a step. Each
        // candidate is the offset from the nearest centre in one grid, and the shorter one tells
        // which cell p is in.
        Vector2 one = Rest(p) - step / 2, other = Rest(p - step / 2) - step / 2;
        var near = one.LengthSquared() < other.LengthSquared() ? one : other;
        near = new(MathF.Abs(near.X), MathF.Abs(near.Y));
        // step / 2 is (.5, .87), a vector of length 1 at right angles to a slanted side. The
        // larger of the two distances decides: .5 remains at the centre and 0 on an edge.
        float toEdge = .5f - MathF.Max(near.X, Vector2.Dot(near, step / 2));
        return Math.Clamp(1 - toEdge / .06f, 0, 1);

        // Floor keeps the rest positive left of and below the middle, where % would not: an X of
        // -.25 becomes .75.
        Vector2 Rest(Vector2 q) => new(q.X - MathF.Floor(q.X / step.X) * step.X, q.Y - MathF.Floor(q.Y / step.Y) * step.Y);
    }

    internal static readonly Sound
        Raised = new("shield raised", () => Wave.Tone(.7f, t => 180 + 300 * MathF.Min(1, t * 6)).With(Wave.Tone(.7f, t => 270 + 450 * MathF.Min(1, t * 6)), .5f)
            .Shape(t => MathF.Min(t * 20, 1) * MathF.Exp(-t * 5)).With(Wave.Noise(.7f, 151).Band(t => 1200 + 5000 * t, 3).Struck(.3f), .4f).Loud(-21).Samples),
        Lowered = new("shield lowered", () => Wave.Tone(.5f, t => 460 * MathF.Exp(-t * 4)).Struck(.35f)
            .With(Wave.Noise(.5f, 152).Low(t => 3000 - 5000 * t).Struck(.2f), .3f)
            .Loud(-24).Samples),
        Hum = new("shield", () => Wave.Tone(3, 116.5f).With(Wave.Tone(3, 233.6f), .5f).With(Wave.Tone(3, 350), .25f).Shape(t =>
            .8f + .2f * MathF.Sin(t * MathF.Tau * 2))
            .Seamless(.5f).Loud(-33).Samples),
        Caught = new("caught by a shield", 3, i => Wave.Tone(.6f, 1180 + i * 160).Struck(.4f).With(Wave.Tone(.6f, 1790 + i * 210).Struck(.25f), .5f)
            .With(Wave.Noise(.6f, 153 + i).Band(2400, 2).Struck(.05f), .8f).Loud(-20).Samples),
        Returned = new("sent back", () => Wave.Tone(.5f, t => 300 + 1500 * t).Struck(.3f)
            .With(Wave.Noise(.5f, 157).Band(t => 900 + 4000 * t, 2).Struck(.25f), .8f).Loud(-18).Samples);
}

/// <summary>What is seen and heard of a shield. It stops blows, too.</summary>
public class ShieldLook : Behaviour
{
    /// <summary>The share of a blow that it takes, and degrees between its sides.</summary>
    const float Stops = .9f, Covers = 140;
    /// <summary>
    /// Flash lost per second: a full flash of 1 is gone after about .29 seconds.
    /// </summary>
    const float Fades = 3.5f;

    public playerShieldSystem shield;
    public MeshRenderer bowl;
    public SoundSource hum;

    bool wasUp;
    int held;
    float light, size;

    protected override void OnStart()
    {
        var life = Get<health>();
        life.useEventsOnDamageBlocked = true;
        life.eventOnDamageBlocked.Add(BeStruck);
    }

    protected override void OnFrame()
    {
        // Carrying on a beam counts as up too, so going from shield to beam doesn't sound like
        // lowering it.
        bool isUp = shield.shieldActive || shield.laserActive;
        if (isUp != wasUp) Turn(isUp);
        if (!isUp) return;

        // Only the change since the last frame matters: from 2 to 3 is a catch, from 3 to 0 is one
        // sound of returning, not three.
        int holds = shield.armorSurfaceManager.projectilesStored.Count;
        if (holds > held)
        {
            light = 1;
            Sounds.PlayAt(ShieldOfLight.Caught, bowl.Transform.Position);
        }
        else if (holds < held) Sounds.PlayAt(ShieldOfLight.Returned, bowl.Transform.Position);
        held = holds;
        foreach (var one in shield.armorSurfaceManager.projectilesStored)
            if (one != null && Chance.Share < .4f) Sprays.PlasmaSparks.Throw(1, one.Transform.Position, bowl.Transform.Rotation);

        light = MathF.Max(0, light - Time.FrameTime * Fades);
        size = Maths.Lerp(size, 1, Maths.Approach(18, Time.FrameTime));
        bowl.Transform.LocalScale = new(size);
        // Two held projectiles without a flash give .75 + .7 = 1.45, swaying by .12. More than
        // three add nothing further, and a beam dims it all to .4.
        bowl.OwnMaterial.Color = ShieldOfLight.Color * (.75f + .12f * MathF.Sin(Time.Now * 5) + .35f * MathF.Min(held,
            3) + 2.2f * light) * (shield.laserActive ? .4f : 1);
    }

    /// <summary>
    /// Without this the hum and the blocking would outlast a component that is disabled while the
    /// shield is up.
    /// </summary>
    protected override void OnDisable()
    {
        if (wasUp) Turn(false);
    }

    void Turn(bool state)
    {
        wasUp = state;
        light = state ? .6f : 0;
        size = .25f;
        // Takes over the present count, so projectiles already stored don't pass for fresh catches
        // in the next comparison.
        held = shield.armorSurfaceManager.projectilesStored.Count;
        Sounds.PlayAt(state ? ShieldOfLight.Raised : ShieldOfLight.Lowered, Transform.Position + Transform.Up);
        if (state) hum.Play();
        else hum.Stop();
        var life = Get<health>();
        life.setBlockDamageActiveState(state);
        life.setBlockDamageProtectionAmount(Stops);
        life.setBlockDamageRangleAngleState(state, Covers);
    }

    void BeStruck(float damage)
    {
        // The handler stays registered while the shield is down, so a blow blocked then must not
        // flash the bowl.
        if (!wasUp) return;

        light = 1;
        Sounds.PlayAt(ShieldOfLight.Caught, bowl.Transform.Position, pitch: .6f);
    }
}
