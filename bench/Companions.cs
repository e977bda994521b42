namespace HollowHunt.Bench;

/// <summary>Walks about with a companion, and measures how far behind he is, how often he is in the way, and whether he is stuck.</summary>
/// <remarks>After the room's name a scene and a file with steps for hands; "tell" for a line each second.</remarks>
sealed class Companions : Room
{
    const float Frame = 1 / 60f;

    /// <summary>Metres from which on somebody has been left behind, and within which he can be in the way.</summary>
    const float Behind = 12, Touches = .75f;

    static readonly string[] usual = ["Companions", "bench/companion.txt"];

    public override void Measure()
    {
        string scene = Wishes.ElementAtOrDefault(0) ?? usual[0], steps = Wishes.ElementAtOrDefault(1) ?? usual[1];
        bool tells = Wishes.Contains("tell");
        Scenes.BuildList.AddRange(SceneList.All);
        Scenes.Load(scene);
        Hands hands = new(File.ReadAllText(steps)) { Says = line => Console.WriteLine($"  {line}") };
        List<float> far = [];
        float blocked = 0, stuck = 0, left = 0, told = 0, stands = 0;
        while (hands.GoOn())
        {
            GameLoop.Frame(Frame);
            if (Qorvel_Utils.findMainPlayerOnScene()?.Get<playerController>() is not { } player) continue;

            var companions = Scenes.FindAll<Companion>().FindAll(one => one.Leader != null);
            foreach (var companion in companions)
            {
                var way = companion.Transform.Position - player.Transform.Position;
                float distance = way.Length(), speed = companion.Get<Body>().Velocity.Length();
                far.Add(distance);
                if (distance > Behind) left += Frame;
                var wish = player.Get<playerInputManager>().getPlayerMovementAxis();
                bool isHeld = wish.Length() > .5f && player.mainRigidbody.Velocity.WithY(0).Length() < .4f && !player.driving;
                if (isHeld && distance < Touches) blocked += Frame;
                stands = distance > 5 && speed < .3f && !companion.Waits ? stands + Frame : 0;
                if (stands > 2) stuck += Frame;
                if (!tells || Time.Now < told + 1) continue;

                told = Time.Now;
                Console.WriteLine($"{Time.Now:0} he {player.Transform.Position:0.0} {player.mainRigidbody.Velocity.Length():0.0} m/s, "
                    + $"{companion.Name} {companion.Transform.Position:0.0} {speed:0.0} m/s, {distance:0.0} m, {companion.State}, "
                    + $"{companion.Get<Animator>().CurrentState().Name}");
            }
        }
        if (far.Count == 0)
        {
            Console.WriteLine("Nobody came along");
            return;
        }
        far.Sort();
        Figure($"{scene}: usual distance over {far.Count * Frame / 60:0.0} minutes", far[far.Count / 2], 4, "m");
        Figure($"{scene}: farthest", far[^1], 25, "m");
        Figure($"{scene}: left behind", left, 10, "s");
        Figure($"{scene}: in the way", blocked, 1, "s");
        Figure($"{scene}: stuck", stuck, 3, "s");
    }
}
