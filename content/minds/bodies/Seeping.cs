namespace HollowHunt;

/// <summary>Slides along walls, runs down where it has to change sides, and is slow on the ground, out of which it rises.</summary>
public sealed class Seeping : Bearing
{
    public Seeps form;

    /// <summary>Metres over the ground at which walls are looked for.</summary>
    const float Feels = 1.15f;

    /// <summary>Metres over the ground to which a wall has to reach.</summary>
    const float High = 1.9f;

    /// <summary>Metres by which another wall has to be nearer than its own.</summary>
    const float Better = .5f;

    /// <summary>Seconds in which it runs down a wall, or up.</summary>
    const float Runs = .3f;

    /// <summary>Metres a second by which it comes after its place.</summary>
    const float Slides = 12;

    /// <summary>The share of its pace on the ground.</summary>
    const float Slow = .62f;

    /// <summary>By how much its share of its pace on the ground grows in each minute of a hunt: nobody outruns a puddle for ever.</summary>
    const float Spreads = .05f;

    /// <summary>Metres a second at which it notices somebody wherever he is.</summary>
    const float Steps = .5f;

    /// <summary>Metres along a wall within which somebody is before it.</summary>
    const float Before = .85f;

    /// <summary>Metres to the middle of a puddle within which he stands in it.</summary>
    const float Treads = .6f;

    /// <summary>Minutes of a hunt from which on it reaches farther.</summary>
    const float Patient = .5f;

    /// <summary>Metres by which it reaches farther in each minute after that: no room is wide enough for ever.</summary>
    const float Grows = .4f;

    /// <summary>Metres beyond its reach to which it notices somebody.</summary>
    const float Beyond = .15f;

    /// <summary>Metres within which it comes down for whom it can't reach from there.</summary>
    const float Comes = 5;

    /// <summary>Degrees by which it lies down to where it slides.</summary>
    const float Leans = 58;

    /// <summary>Metres from one knock to the next.</summary>
    const float Knocks = 2.3f;

    /// <summary>Seconds in which it comes off the wall before somebody who turns round to it.</summary>
    const float Peels = .2f;

    /// <summary>Metres by which it sinks into the ground at the foot of a wall, and in the middle of a floor.</summary>
    const float UnderWall = 2.4f, UnderFloor = .4f;

    /// <summary>Metres by which it stands in the floor while it goes, and before somebody.</summary>
    const float Wades = .8f, Stands = .3f;

    /// <summary>Metres to which all of it is under the floor.</summary>
    const float Tall = 2.3f;

    /// <summary>Shares of what is left by which it turns to his eyes in a second: from the side there is nothing of it.</summary>
    const float Turns = 8;

    /// <summary>Metres to either side to which a wall has to hold it up.</summary>
    const float Half = .5f;

    /// <summary>Metres a second by which it keeps away from the edge of a wall.</summary>
    const float Keeps = 8;

    const float Looks = .08f, Off = .02f;
    const int Ways = 16;

    Vector3 place, normal, onGround;
    float up, leans, gone, next, peeled;
    bool hasWall, isInReach;

    /// <summary>Where it is seen, on which side, and whether there: 1 on a wall, 0 on the floor, and under both in between.</summary>
    Vector3 foot, faces;
    float risen, aside, edge;
    bool isHeld;

    Transform stain;
    Vector3 picture;
    Quaternion faced = Quaternion.Identity;

    public override bool IsSolid => false;

    /// <summary>Where on its hips its stain is while its face is shown; else that stays on the wall or the floor, whatever comes out of there.</summary>
    public Vector3 Hangs { get; private set; }

    /// <summary>Where it is in one, or was last, and where that faces; null for one that has met none yet.</summary>
    public (Vector3 Place, Vector3 Normal)? Wall => normal == default ? null : (place, normal);

    /// <summary>How far out of the wall it gets by now.</summary>
    float Reach => form.Reach + Grows * MathF.Max(0, Mind.Minutes - Patient);

    protected override void Begin()
    {
        var hips = Animator.GetBone("Hips");
        var middle = Animator.Skeleton.Position(Animator.Skeleton.Find("Hips").Value);
        var sheet = Soaked.Around(middle);
        sheet.Add(new OwnWall { guise = guise, body = this });
        hips.SceneObject.Add(sheet);
        (stain, Hangs) = (sheet.Transform, sheet.Transform.LocalPosition);
        picture = Hangs + middle;
    }

    protected override void Take()
    {
        var here = Walker.Position;
        if (Time.Now > next)
        {
            next = Time.Now + Looks;
            FindWall(here);
            isInReach = Mind.Prey is not { } him || Walls(him.Transform.Position, Reach + Beyond).Any();
        }
        bool climbs = hasWall && (isInReach || !Mind.Chases || Mind.Distance > Comes) && (place - here).WithY(0).Length() < form.Farthest + .3f;
        up = Maths.MoveTowards(up, climbs && Vector3.Distance(onGround, place.WithY(here.Y)) < 1 ? 1 : 0, Time.FrameTime / Runs);
        // in the end no room is wide enough
        Mind.Share = Mind.IsInEarnest ? 1 : float.Lerp(MathF.Min(Slow + Spreads * Mind.Minutes, 1), 1, up);
        // it feels steps through the floor
        Mind.IsBlind = !isInReach && Mind.Prey is { } prey && Mind.See(prey.SceneObject).Speed < Steps;

        var before = onGround;
        onGround = WasPut ? here : Vector3.MoveTowards(onGround, climbs ? place.WithY(here.Y) : here, Time.FrameTime * Slides);
        Knock(Vector3.Distance(before, onGround));
        Run(climbs);
        Lie((onGround - before) / MathF.Max(Time.FrameTime, .001f));
    }

    /// <summary>Down one wall and up the next, for nothing of it can hang in the open air.</summary>
    void Run(bool climbs)
    {
        bool isOn = climbs && isHeld && MathF.Abs(Vector3.Dot(place - onGround, normal)) < .15f,
            isSame = Vector3.Dot(faces, normal) > .9f && MathF.Abs(Vector3.Dot(onGround - foot, faces)) < .3f;
        risen = Maths.MoveTowards(risen, isOn && (isSame || risen <= .5f) ? 1 : 0, Time.FrameTime / Runs);
        // on a wall it keeps away from the edge, on the floor it is where it treads
        aside = risen <= .5f ? 0 : Maths.MoveTowards(aside, edge, Time.FrameTime * Keeps);
        if (risen <= .5f || isOn && isSame) (foot, faces) = (onGround + Vector3.Cross(Vector3.UnitY, normal) * aside, normal);
    }

    void Lie(Vector3 slides)
    {
        var ahead = Walker.Forward;
        var side = Vector3.Cross(Vector3.UnitY, normal);
        leans = float.Lerp(leans, Math.Clamp(Vector3.Dot(slides, side) / 5, -1, 1) * Leans, Maths.Approach(4, Time.FrameTime));
        float sunk = 1 - MathF.Abs(risen * 2 - 1);
        var facing = Quaternion.Look((Mind.Player?.Transform.Position - Walker.Position)?.WithY(0).Normalized ?? ahead);
        faced = Quaternion.Slerp(faced, facing, Maths.Approach(Turns, Time.FrameTime));
        Vector3 sheet;
        Quaternion lies;
        if (risen <= .5f)
        {
            (sheet, lies) = (foot + new Vector3(0, Off - MathF.Min(UnderFloor, sunk * 2), 0) - ahead, Quaternion.Look(Vector3.UnitY, ahead));
            float deep = float.Lerp(float.Lerp(Wades, Stands, Meets), Tall, Maths.SmoothStep(sunk));
            Transform.SetPose(foot - new Vector3(0, deep, 0), faced);
        }
        else
        {
            // turned about its middle, so that it dives along
            lies = Quaternion.Look(faces) * Quaternion.About(Vector3.UnitZ, -leans);
            sheet = foot + faces * Off + new Vector3(0, 1.1f - UnderWall * sunk, 0) - lies * new Vector3(0, 1.1f, 0);
            Transform.SetPose(sheet, lies);
        }
        peeled = Maths.MoveTowards(peeled, IsFaced ? 1 : 0, Time.FrameTime / Peels);
        if (peeled > 0) Transform.SetPose(Vector3.Lerp(Transform.Position, Walker.Position, peeled), Quaternion.Slerp(Transform.Rotation, facing, peeled));
        stain.SetPose(sheet + lies * picture, lies);
    }

    void Knock(float far)
    {
        gone += far;
        if (gone < Knocks) return;

        gone = 0;
        if (Mind.creature.Tread is { } tread) Get<SoundSource>().PlayOnce(tread);
    }

    /// <summary>It stays on the one where it is, while another isn't much nearer.</summary>
    void FindWall(Vector3 here)
    {
        float best = float.PositiveInfinity;
        var (found, facing) = (place, normal);
        foreach (var wall in Walls(here, form.Farthest))
        {
            float far = wall.Distance - (Vector3.Dot(wall.Normal, normal) > .8f ? Better : 0);
            if (far < best) (best, found) = (far, wall.Point);
            if (far == best) facing = wall.Normal.WithY(0).Normalized;
        }
        hasWall = best < float.PositiveInfinity;
        (place, normal) = (found, facing);
        bool isLeft = Holds(-Half), isRight = Holds(Half);
        edge = isLeft == isRight ? 0 : isLeft ? -Half : Half;
        isHeld = hasWall && (isLeft || isRight) && (edge == 0 || Holds(edge * 2));
    }

    /// <summary>Whether the wall goes on there: beside a doorway and at a corner it may not.</summary>
    bool Holds(float aside) =>
        Physics.Ray(place + normal * .3f + Vector3.Cross(Vector3.UnitY, normal) * aside, -normal, .5f, GameLayers.Ground, triggers: false);

    /// <summary>Those around somebody that are high enough for it. A table is none.</summary>
    public static IEnumerable<Hit> Walls(Vector3 feet, float within)
    {
        for (int i = 0; i < Ways; i++)
        {
            var way = Quaternion.About(Vector3.UnitY, i * 360f / Ways) * Vector3.UnitZ;
            if (Physics.Ray(feet + new Vector3(0, Feels, 0), way, out var wall, within, GameLayers.Ground, triggers: false)
                && MathF.Abs(wall.Normal.Y) <= .3f
                && Physics.Ray(feet + new Vector3(0, High, 0), way, wall.Distance + .2f, GameLayers.Ground, triggers: false)) yield return wall;
        }
    }

    public override bool Touches(playerController somebody)
    {
        var him = somebody.Transform.Position;
        if (MathF.Abs(him.Y - Walker.Position.Y) > 1.4f) return false;
        if ((him - onGround).WithY(0).Length() < Treads) return true;
        if (!hasWall) return false;

        Vector3 fromWall = (him - place).WithY(0), along = Vector3.Cross(Vector3.UnitY, normal);
        // on its way from one wall to the next it is between them
        float nearest = MathF.Min(MathF.Abs(Vector3.Dot(fromWall, along)), MathF.Abs(Vector3.Dot((him - Walker.Position).WithY(0), along)));
        return nearest < Before && Vector3.Dot(fromWall, normal) is > -.3f and var away && away < Reach;
    }
}
