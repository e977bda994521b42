/*
 * Builds a shaft with a hiding place and a moving cabin, and drives both between floors. Build
 * makes the parts, and OnStart ties the lift to the hiding place nearest to it. From then on
 * OnFrame either rides towards the chosen floor or, once at rest, lets Choose pick the next one
 * from the reader's push or from where the player stands. The field floor is shared by both:
 * Choose sets it, and Ride closes the gap between it and the measured height.
 */
namespace HollowHunt;

/// <summary>A lift for books, with room for one reader. It waits on his floor; from inside he sends it up and down, and sees all floors pass.</summary>
public sealed class BookLift : Behaviour
{
    /// <summary>Metres a second, seconds between two rides, and how far a hand has to push.</summary>
    const float Speed = 1.15f, Rests = .5f, Pushed = .5f;

    /// <summary>Metres within which it comes to whoever might send something, and seconds for which one is told how.</summary>
    const float Comes = 13, Tells = 7;

    const float Wide = 1.06f, Tall = 1.3f, Sill = .7f;

    /// <summary>
    /// Both are set by Build before the lift starts. Heights are divided by storey, so it can't be
    /// zero.
    /// </summary>
    public int floors;
    public float storey;

    Hidden inside;
    playerController player;
    float lowest, restsUntil;
    /// <summary>
    /// The floor it is bound for, which during a ride is not yet the one it is at.
    /// </summary>
    int floor;
    bool told, rides;

    public int Floor => floor;
    /// <summary>
    /// Measured, not remembered: it turns true as soon as Choose changes the floor, and false
    /// within a centimetre of it. Without a hiding place it is false.
    /// </summary>
    public bool IsMoving => inside != null && MathF.Abs(Height - floor * storey) > .01f;

    float Height => inside.Before.Y - lowest;

    /// <summary>On the lowest floor, with the shaft behind the spot.</summary>
    public static void Build(Site at, int floors, float storey)
    {
        float top = floors * storey;
        var shaft = at.At(0, 0, -.75f);
        foreach (int x in (int[])[-1, 1])
            foreach (int z in (int[])[-1, 1])
                shaft.Rod(Stuffs.Iron, new(x * .58f, 0, z * .58f), new(x * .58f, top, z * .58f), .06f);
        // A ring of iron at the top of each storey: three floors of 3 metres get them just below
        // 3, 6 and 9.
        for (float y = storey; y <= top; y += storey)
            foreach (int side in (int[])[-1, 1])
                shaft.Box(Stuffs.Iron, new(side * .58f, y - .1f, 0), new(.05f, .08f, 1.16f))
                    .Box(Stuffs.Iron, new(0, y - .1f, side * .58f), new(1.16f, .08f, .05f));
        shaft.At(0, top - .2f, 0).Turned(90).Wheel(Stuffs.RedRust, .4f);
        shaft.Solid(new(0, 1.3f, 0), new(1.2f, 2.6f, 1.2f), Ground.Metal);
        at.Hideout(new(0, Sill + .72f, -.62f), Hideouts.Slits(), 50);
        BookLift lift = new() { floors = floors, storey = storey };
        shaft.Moving("Book lift", own =>
        {
            own.Box(Stuffs.Oak, new(0, Sill, 0), new(Wide, .06f, Wide)).Box(Stuffs.Oak, new(0, Sill + Tall, 0), new(Wide, .06f, Wide))
                .Box(Stuffs.Oak, new(0, Sill + Tall / 2, -Wide / 2 + .02f), new(Wide, Tall, .04f));
            foreach (int side in (int[])[-1, 1])
                own.Box(Stuffs.Oak, new(side * (Wide / 2 - .02f), Sill + Tall / 2, 0), new(.04f, Tall, Wide))
                    .Rod(Stuffs.Steel, new(side * .2f, Sill + Tall, 0), new(side * .2f, Sill + Tall + .7f, 0), .02f);
            own.Box(Hideouts.Black, new(0, Sill + Tall / 2, -Wide / 2 + .05f), new(Wide - .1f, Tall - .1f, .01f));
            // Books .06 thick lie .065 apart, so they don't touch, and are turned a little
            // differently by their number.
            for (int i = 0; i < 5; i++)
                own.At(-.3f, Sill + .06f + i * .065f, .1f).Turned(own.Luck(-14, 14, i)).Box(Stacks.Leather(i), default, new(.3f, .06f, .22f));
            own.Ribbon(new(.44f, Sill + Tall - .12f, Wide / 2));
        }, lift);
        at.Prepare(Paperwork.Lift, Paperwork.Bell);
    }

    protected override void OnStart()
    {
        // Nothing else links the two, so no other hiding place may be nearer to the lift than its
        // own.
        inside = Scenes.FindAll<Hidden>().MinBy(place => Vector3.Distance(place.Before, Transform.Position));
        // behind the title nobody hides
        if (inside == null) Enabled = false;
        else lowest = inside.Before.Y;
    }

    protected override void OnFrame()
    {
        // Looked up until there is a player; before that the lift stands still.
        player ??= playerController.Played;
        if (player == null) return;

        bool isIn = inside.place.hidingCharacter;
        // Forgotten on leaving, so the hint comes once for each time somebody gets in.
        if (!isIn) told = false;
        else if (!told)
        {
            told = true;
            player.Get<playerComponentsManager>().mainUsingDevicesSystem.checkShowObjectMessage("Forward takes you a floor up, back a floor down", Tells);
        }
        // A ride comes first: pushes are not read on the way, nor during the rest after it.
        if (IsMoving) Ride(isIn);
        else if (Time.Now >= restsUntil) Choose(isIn);
    }

    void Choose(bool isIn)
    {
        int next = floor;
        if (isIn)
        {
            float push = player.Get<playerComponentsManager>().mainPlayerInputManager.getPlayerMovementAxis().Y;
            // From inside it goes one floor at a time: a push of .8 on floor 1 of 3 leads to 2,
            // and there another changes nothing. Held on, it sends the lift further after each
            // rest.
            if (MathF.Abs(push) > Pushed) next = Math.Clamp(floor + MathF.Sign(push), 0, floors - 1);
        }
        else if ((player.Transform.Position - inside.Before).WithY(0).Length() < Comes)
            next = Math.Clamp((int)MathF.Round((player.Transform.Position.Y - lowest) / storey), 0, floors - 1);
        // The clamped choice may be where it stands already, and then neither a ride nor its sound
        // begins.
        if (next == floor) return;

        floor = next;
        rides = true;
        Sounds.PlayAt(Paperwork.Lift, inside.Transform.Position, .8f, nearDistance: 2, farDistance: 24);
    }

    void Ride(bool isIn)
    {
        // The step ends at the floor and doesn't pass it, however long the frame was.
        float before = Height, after = Maths.MoveTowards(before, floor * storey, Speed * Time.FrameTime);
        // Hiding place and cabin have no common parent here, so both get the same step or they
        // would drift apart.
        foreach (var part in (Transform[])[inside.Transform, Transform]) part.Position += new Vector3(0, after - before, 0);
        // whoever climbs out does so on the nearest floor
        if (isIn)
        {
            // With storeys of 3 metres, 1.4 still counts as the lowest floor and 1.6 as the next.
            // The body is moved only when it is off by more than .5, so it changes floors once,
            // halfway.
            float nearest = lowest + MathF.Round(after / storey) * storey;
            var body = player.Transform;
            if (MathF.Abs(body.Position.Y - nearest) > .5f) body.Position = inside.Before.WithY(nearest) + inside.Transform.Forward * .25f;
        }
        if (IsMoving || !rides) return;

        // Reached on arrival: the bell rings once for a ride, and the pause before the next one
        // starts now.
        rides = false;
        restsUntil = Time.Now + Rests;
        Sounds.PlayAt(Paperwork.Bell, inside.Transform.Position, .5f, nearDistance: 1.5f, farDistance: 14);
    }
}
