/*
 * Crosses each shape with a list of other things he may do in it and checks that he ends up as he
 * began. The constructor builds one scene with a locker, a view from above, a car and a player,
 * each far enough from the others to be reached by setting him down there. The tests send key
 * scripts through Play and compare his visible parts, his pace and his camera with what was noted
 * before the first change. All rows of one shape run in the same scene, so each row must clean up
 * for the next.
 */
namespace HollowHunt.Tests;

/// <summary>Whoever takes on a shape and does something else in it is himself again afterwards: he goes, sees and is seen as before.</summary>
/// <remarks>A new shape needs a line in <see cref="shapes"/>, and whatever else takes a body a line in <see cref="meanwhile"/>.</remarks>
public class OtherShapeTests : SceneTest
{
    /// <summary>
    /// The theory below picks a row by its index, so a new row also needs an InlineData with its
    /// number, and Now has to know its key.
    /// </summary>
    static readonly (string Name, KeyCode Key)[] shapes = [("paper", KeyCode.O), ("hound", KeyCode.RightControl), ("ball", KeyCode.F7)];

    /// <summary>What he begins in that shape, whether he can go about meanwhile, and how he ends it.</summary>
    static readonly (string Name, string Begins, bool Goes, string Ends)[] meanwhile =
    [
        ("paper", "key O", true, ""), ("a hound", "key RightControl", true, ""), ("a ball", "key F7", true, ""),
        ("paper twice", "key O\n key O", true, ""), ("a hound twice", "key RightControl\n wait .3\n key RightControl", true, ""),
        ("his own eyes", "key V", true, "key V"), ("his own eyes twice", "key V\n wait .5\n key V", true, ""),
        ("a locker", "at 0 0 20 180\n wait .3\n key E", false, "key E"),
        ("a car", "at 11.2 0 0 90\n wait .3\n key E\n wait 3", false, "key E\n wait 3"),
        ("a view from above", "at 0 0 40 0\n wait 1", true, ""),
        ("a picture of himself", "key F9", false, "key F9"),
        ("a leap and a crouch", "key Space\n wait 1\n key C", true, "key C"),
    ];

    readonly playerController who;
    readonly playerComponentsManager hub;

    public OtherShapeTests()
    {
        // The same list goes to the controls and to the player, so that each key used in the
        // scripts has something that answers it.
        Capability[] can =
        [
            new Carrying(), new CloseCombat(), new FireWeapons(), new MeleeWeapons(), new Archery(), new Driving(), new HoundShape(), new BallShape(),
            new PaperPeople(), new Photography()
        ];
        Add(Controls.Manager(can));
        Site site = new();
        site.At(0, 0, 20).Hideout(new(0, 1.56f, -.15f));
        Box seen = new(new(-5, -1, -5), new(5, 5, 5));
        Views views = new(site.At(0, 0, 40));
        views.FromAbove("Above", new(0, 9, -3), seen);
        views.Own(new(0, 0, 1), seen);
        foreach (var part in site.Finish()) Add(part);
        Add(new("Ground") { Position = new(0, -.5f, 0), Parts = [new BoxCollider { Size = new(200, 1, 200) }] });
        var car = Estate.Make();
        car.Transform.Position = new(13, .1f, 0);
        Add(car);
        var player = Add(PlayerTemplate.Make(fromBehind: true, capabilities: can));
        who = player.GetBelow<playerController>();
        hub = who.Get<playerComponentsManager>();
        // a game without a window has no skins
        who.SceneObject.Add(who.characterMeshGameObject = new("Skin") { new MeshRenderer() });
        Run(1);
    }

    /// <summary>
    /// Rolling as a ball counts as driving, just as sitting in a car does, so he is himself only
    /// when none of the three flags is set.
    /// </summary>
    bool IsHimself => who is { customCharacterControllerActive: false, driving: false } && !who.Get<spriteAnimatorSystem>().spriteAnimatorActive;

    /// <summary>All that can be seen of him.</summary>
    string Looks => string.Join(", ",
        Drawing.Renderers.ToArray().Where(part => part.Transform.IsBelow(who.Transform)).Select(static part => part.Name).Order());

    /// <summary>Metres that he goes in a second.</summary>
    float Goes()
    {
        // The way is measured right after the key is let go; the wait that follows only lets him
        // come to rest, so that the next measurement starts from a stand.
        var from = who.Transform.Position;
        Play("key W 1");
        float way = Vector3.Distance(from, who.Transform.Position);
        Play("wait .8");
        return way;
    }

    [Theory, InlineData(0), InlineData(1), InlineData(2)]
    public void He_is_himself_again_whatever_he_did_in_another_shape(int number)
    {
        var (shape, key) = shapes[number];
        // Looks and pace are noted while he is still himself and hold for all rows that follow.
        string looks = Looks;
        float goes = Goes();
        Assert.Contains("Skin", looks);
        foreach (var (name, begins, isFree, ends) in meanwhile)
        {
            string told = $"{shape}, then {name}";
            // Starts each row at the origin, wherever the last one left him, and then takes on the
            // shape.
            Play($"at 0 0 0 0\n wait .2\n key {key}\n wait 1");
            Assert.False(IsHimself, told);
            Assert.DoesNotContain("Skin", Looks);
            Play($"{begins}\n wait 1");
            // His skin may show only if the act has given him back his own body, or in the car,
            // where he sits as himself.
            Assert.True(IsHimself || name == "a car" || !Looks.Contains("Skin"), $"{told}: his own body shows");
            // Where he is free he has to move more than .3 metres in a second. Otherwise the act
            // must hold the view; only the hound at the car leaves it free, as he never gets in.
            if (isFree) Assert.True(Goes() > .3f, $"{told}: stands still, {who.Claims}");
            // a hound has no hands for a wheel
            else Assert.Equal((told, shape == "hound" && name == "a car"), (told, who.Claims.IsFree(Claim.View)));
            Play($"{ends}\n wait 1");
            // One press for each shape at most. Now is asked again before each press, so shapes
            // that lie on top of each other are taken off one by one, and a shape that cannot be
            // left ends the loop and fails below.
            for (int i = 0; i < shapes.Length && !IsHimself; i++) Play($"key {Now}\n wait 1.5");
            Assert.True(IsHimself, $"{told}: is still something else");
            Play("at 0 0 0 0\n wait 1");
            // The name of the row is part of both sides, so that a failure tells which pair of
            // shape and act it was.
            Assert.Equal((told, looks), (told, Looks));
            float goesNow = Goes();
            // Half a metre of play per second, either way, against the pace noted at the start.
            Assert.True(MathF.Abs(goesNow - goes) < .5f, $"{told}: goes {goesNow} metres, not {goes}, {who.Claims}");
            Assert.True(hub.mainPlayerCamera is { fullBodyAwarenessActive: false, firstPersonActive: false }, $"{told}: sees otherwise");
        }
    }

    [Fact]
    public void Nobody_but_himself_takes_a_seat_whenever_he_changes()
    {
        var car = Scenes.Find<vehicleHUDManager>().SceneObject;
        foreach (var (shape, key) in shapes)
            foreach (bool first in (bool[])[true, false])
            {
                string told = $"{shape}, {(first ? "then" : "after")} the car";
                Play("at 11.2 0 0 90\n wait .3");
                // A hound cannot take the seat, so for him both rounds press E first and change
                // afterwards. The .2 seconds between the keys put the second one in the middle of
                // what the first began.
                if (first && shape != "hound") Play($"key {key}\n wait .2\n key E");
                else Play($"key E\n wait .2\n key {key}");
                Play("wait 4");
                // Asks for the two other bodies directly. IsHimself would not do here, as it is
                // false for anybody who drives.
                bool isOther = who.customCharacterControllerActive || who.Get<spriteAnimatorSystem>().spriteAnimatorActive;
                Assert.Equal((told, car, false), (told, who.currentVehicle, isOther));
                Assert.Contains("Skin", Looks);
                Play("key E\n wait 3");
                Assert.True(IsHimself, told);
            }
    }

    /// <summary>
    /// Picks the key that ends his present shape. Paper sets neither of the two flags, so it is
    /// what remains: with both false the answer is O.
    /// </summary>
    KeyCode Now => who.driving ? KeyCode.F7 : who.customCharacterControllerActive ? KeyCode.RightControl : KeyCode.O;
}
