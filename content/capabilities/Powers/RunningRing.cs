namespace HollowHunt;

/// <summary>A ring of light that runs out over the ground as far as something reaches, and bends the picture of whoever sent it.</summary>
public class RunningRing : Behaviour
{
    const int Corners = 64;
    /// <summary>Metres over the ground, and how far that may rise and fall on the way.</summary>
    const float Above = .12f, Climbs = 1.6f, Falls = 3;
    /// <summary>Seconds that it is seen at its end, and in which the picture is straight again.</summary>
    const float Stays = .3f, Bends = .35f;
    const float Bent = .5f;

    /// <summary>Metres, and metres a second.</summary>
    float reach, speed;
    Quaternion turn;
    LineRenderer line;
    ScreenEffects picture;
    float far = .5f, since;

    internal static void Begin(playerController who, Color color, float reach, float speed)
    {
        LineRenderer line = new() { Material = new(Shader.Glowing) { Color = color, Texture = Glints.Streaks }, Closed = true, PointCount = Corners };
        RunningRing ring = new()
        {
            reach = reach, speed = speed, turn = who.Transform.Rotation, line = line, picture = who.getPlayerCameraManager()?.mainCamera?.Get<ScreenEffects>()
        };
        Scenes.Current.Add(new("Running ring") { Position = who.Transform.Position, Parts = [line, ring] });
    }

    protected override void OnFrame()
    {
        since += Time.FrameTime;
        far = MathF.Min(reach, far + speed * Time.FrameTime);
        float left = MathF.Min(1, 1 - (since - reach / speed) / Stays);
        picture?.Split = MathF.Max(0, 1 - since / Bends) * Bent;
        if (left <= 0)
        {
            SceneObject.Destroy();
            return;
        }
        var up = turn * Vector3.Up;
        for (int i = 0; i < Corners; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Corners);
            var place = Transform.Position + turn * new Vector3(sin, 0, cos) * far;
            line.Points[i] = Physics.Ray(place + up * Climbs, -up, out var ground, Climbs + Falls, GameLayers.Ground, triggers: false)
                ? ground.Point + up * Above : place + up * Above;
        }
        line.StartWidth = line.EndWidth = .6f * left;
    }

    protected override void OnDestroy() => picture?.Split = 0;
}
