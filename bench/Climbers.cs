namespace HollowHunt.Bench;

/// <summary>Characters that are carried by something else than their feet.</summary>
sealed class Climbers : Room
{
    const int Count = 50;

    public override void Measure()
    {
        Ropes way = new();
        StateMachine moves = CharacterStates.For(Survivor.Creature, way);
        var all = new playerController[Count];
        AINavMeshMoveInfo up = new() { moveInput = Vector3.UnitZ }, down = new() { moveInput = -Vector3.UnitZ };
        for (int i = 0; i < Count; i++)
        {
            all[i] = new() { usedByAI = true };
            var character = CharacterTemplate.Make("Climber", Survivor.Creature, all[i]);
            character.Get<Animator>().Machine = moves;
            var hub = character.Get<playerComponentsManager>();
            way.Give(hub, character);
            hub.Introduce(character);
            SceneObject top = new("Top") { Position = new(i % 10 * 3, 12, i / 10 * 3) }, foot = new("Foot") { Position = new(i % 10 * 3, 0, i / 10 * 3) };
            character.Transform.Position = foot.Transform.Position;
            foreach (var one in (SceneObject[])[top, foot, character]) Scenes.Current.Add(one);

            character.Get<climbRopeSystem>().setTransformElements(foot.Transform, top.Transform);
        }
        GameLoop.Frame(Time.PhysicsStep);
        foreach (var who in all) who.Get<climbRopeSystem>().setMovementSystemActivestate(true);

        int step = 0;
        void Frame()
        {
            step++;
            foreach (var who in all) who.Move(step / 250 % 2 == 0 ? up : down);
            GameLoop.Frame(Time.PhysicsStep);
        }
        for (int i = 0; i < 200; i++) Frame();
        if (!all.All(who => who.IsHeld && who.Transform.Position.Y > 1)) throw new InvalidOperationException("somebody doesn't climb");

        Measure($"{Count} climbers: their steps, their bodies and their animation", 2, "ms", () => Milliseconds(Frame));
        Measure("the same, allocated in a frame", 0, "bytes", () => Bytes(Frame));
        foreach (var root in Scenes.Current.RootObjects.ToArray()) root.DestroyNow();
    }
}
