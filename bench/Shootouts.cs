namespace HollowHunt.Bench;

/// <summary>Fights of a fair shot against one, three and five gunmen: how often he wins, in the open and from behind a wall.</summary>
/// <remarks>After the room's name: how many fights of each kind, and part of a scene's name.</remarks>
class Shootouts : Room
{
    const float Frame = 1 / 60f, Longest = 90;

    /// <summary>Seconds until he has seen whom to shoot at next, and degrees by which he is off.</summary>
    const float Reacts = .7f, Sways = 2.2f;

    static readonly (SceneRecipe Scene, string Way, float Least, float Most)[] fights =
    [
        (Shootout.One, "open", 80, 100), (Shootout.Sparks, "open", 80, 100), (Shootout.Three, "open", 40, 95), (Shootout.Three, "covered", 50, 100),
        (Shootout.Five, "open", 20, 95), (Shootout.Five, "covered", 25, 90),
    ];

    playerComponentsManager player;
    findObjectivesSystem foe;
    List<findObjectivesSystem> foes;
    float seesAt, firesAt, swayChanges, hidesUntil, risesUntil;
    Vector2 error;

    public override void Measure()
    {
        int times = Wishes.Length > 0 ? int.Parse(Wishes[0]) : 8;
        string name = Wishes.ElementAtOrDefault(1) ?? "";
        foreach (var (scene, way, least, most) in fights)
        {
            if (!scene.Name.Contains(name)) continue;

            int won = 0;
            float left = 0, lasted = 0, firstHit = Longest;
            for (int i = 0; i < times; i++)
            {
                Chance.Seed(i + 1);
                var (wins, seconds, life, hit) = Fight(scene, way == "covered");
                if (wins) won++;
                left += life;
                lasted += seconds;
                firstHit = MathF.Min(firstHit, hit);
            }
            Within($"{scene.Name}, {way}: {lasted / times:0} s, {left / times:0} left, first hit after {firstHit:0.0} s at the earliest",
                100f * won / times, least, most, "% won");
        }
    }

    (bool Won, float Seconds, float Left, float FirstHit) Fight(SceneRecipe scene, bool hides)
    {
        Scenes.BuildList.Clear();
        Scenes.BuildList.Add(scene);
        Scenes.Load(0);
        GameLoop.Frame(Frame);
        foes = Scenes.FindAll<Fighter>().ConvertAll(one => one.Get<findObjectivesSystem>());
        player = Scenes.FindAll<playerComponentsManager>().Find(hub => !hub.mainPlayerController.usedByAI);
        var life = player.mainHealth;
        foe = null;
        float begun = Time.Now, firstHit = Longest;
        seesAt = firesAt = swayChanges = hidesUntil = risesUntil = 0;
        bool armed = false;
        while (Time.Now < begun + Longest && !life.dead)
        {
            if (!armed && Time.Now > begun + 1) armed = Arm();
            if (armed && !Act(hides)) break;
            GameLoop.Frame(Frame);
            if (life.healthAmount < life.maxHealthAmount) firstHit = MathF.Min(firstHit, Time.Now - begun);
        }
        foreach (var key in (KeyCode[])[KeyCode.Mouse0, KeyCode.Mouse1]) Hold(key, false);
        player.mainPlayerInputManager.overrideInputValues(0, 0, false);
        return (!life.dead && foes.TrueForAll(IsDown), Time.Now - begun, life.healthAmount, firstHit);
    }

    bool Arm()
    {
        Duel.Arm(player, Firearms.Rifle.Thing.Name);
        return true;
    }

    static bool IsDown(findObjectivesSystem one) => one == null || applyDamage.checkIfDead(one.SceneObject);

    bool Act(bool hides)
    {
        if (foe == null || IsDown(foe))
        {
            var place = player.Transform.Position;
            foe = foes.Where(one => !IsDown(one)).MinBy(one => Vector3.Distance(one.Transform.Position, place));
            if (foe == null) return false;
            seesAt = Time.Now + Reacts;
        }
        if (Time.Now > swayChanges) (swayChanges, error) = (Time.Now + .3f, Chance.InCircle * Sways);

        bool reloads = player.mainPlayerWeaponsManager.currentWeaponSystem is { reloading: true };
        if (hides) Hide(reloads);
        else player.mainPlayerInputManager.overrideInputValues(MathF.Sin(Time.Now * 1.4f) > 0 ? 1 : -1, 0, true);
        if (player.mainPlayerController.crouching || Time.Now < seesAt)
        {
            Hold(KeyCode.Mouse0, false);
            return true;
        }

        Hold(KeyCode.Mouse1, true);
        float off = Aim();
        bool fires = off < 2 && Time.Now > firesAt;
        if (fires) firesAt = Time.Now + .4f;
        Hold(KeyCode.Mouse0, fires);
        return true;
    }

    /// <summary>Goes behind the next wall, and gets up to shoot for a while.</summary>
    void Hide(bool reloads)
    {
        Vector3 wall = new(-4, 0, 3.2f);
        var way = (wall - player.Transform.Position).WithY(0);
        var view = player.mainPlayerCamera.mainCamera.Transform;
        bool there = way.Length() < .5f;
        way = there ? default : way.Normalized;
        player.mainPlayerInputManager.overrideInputValues(Vector3.Dot(way, view.Right), Vector3.Dot(way, view.Forward.WithY(0).Normalized), true);
        if (!there) return;

        if (Time.Now > risesUntil + 1.8f || risesUntil == 0) risesUntil = Time.Now + 2.5f;
        bool low = reloads || Time.Now > risesUntil;
        if (player.mainPlayerController.crouching != low && Time.Now > hidesUntil)
        {
            hidesUntil = Time.Now + .5f;
            player.mainPlayerController.crouch();
        }
    }

    /// <returns>Degrees by which he is off.</returns>
    float Aim()
    {
        var view = player.mainPlayerCamera;
        var eye = view.mainCamera.Transform;
        var way = (foe.Get<Animator>().GetBone(Bone.Chest).Position - eye.Position).Normalized;
        float turn = Vector3.SignedAngle(eye.Forward.OnPlane(Vector3.Up), way.OnPlane(Vector3.Up), Vector3.Up) + error.X,
            rise = (MathF.Asin(way.Y) - MathF.Asin(eye.Forward.Y)) * Maths.Degrees + error.Y;
        view.setLookAngleValue(new(Math.Clamp(turn, -3, 3), view.lookAngle.Y - Math.Clamp(rise, -2, 2)));
        return MathF.Max(MathF.Abs(turn), MathF.Abs(rise));
    }

    static void Hold(KeyCode key, bool down)
    {
        if (Input.IsHeld(key) == down) return;

        if (down) Devices.Press(key);
        else Devices.Release(key);
    }
}
