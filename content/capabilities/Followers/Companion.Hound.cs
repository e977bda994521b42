namespace HollowHunt;

/// <summary>One who can be a hound: he runs faster, bites, and needs his own body for whatever wants hands.</summary>
partial class Companion
{
    static readonly Throat barks = new() { Pitch = 88, Length = .5f, Rough = .6f, Breath = .5f, Wet = .2f, Seed = 7 };

    /// <summary>Degrees by which he looks past whom he bites without minding.</summary>
    const float Beside = 12;

    bool IsHound => Get<customCharacterControllerManager>() is { customCharacterControllerActive: true };

    /// <summary>He says it while he still can.</summary>
    public void HearOfHound() => Answer(Commands.BeHound, IsHound);
    public void HearOfHimself() => Answer(Commands.BeYourself, !IsHound);

    void Answer(Command command, bool isAlready)
    {
        GetUp();
        if (body.crouching) body.setCrouchState(false);
        if (!isAlready) Say(body.driving ? command.Misses : command.Answer);
    }

    void LearnShapes()
    {
        if (Get<customCharacterControllerManager>() is not { } bodies) return;

        bodies.useEventsOnStateChange = true;
        bodies.eventOnCustomCharacterEnter.Add(GoOnPaws, true);
        bodies.eventOnCustomCharacterExit.Add(GoOnPaws, false);
    }

    /// <summary>The bites are left to his brain: his mind knows what people do in a fight, and his legs take no ladder.</summary>
    public void GoOnPaws(bool state)
    {
        Get<FightMind>().Enabled = !state;
        legs.agent.AreaMask = state ? WaysOnFoot.Walked : NavMesh.AllAreas;
        if (state) Bark();
    }

    /// <summary>Whoever has a mind of his own for fights does so by himself.</summary>
    void FaceFoe()
    {
        if (!IsHound || mind.getCurrentTargetToAttack() is not { } foe) return;

        var way = (foe.Transform.Position - Transform.Position).WithY(0);
        if (way.Length() < InTalk && Vector3.Angle(Transform.Forward, way) > Beside) ((Striding)legs).Face(way);
    }

    void Bark() => Get<SoundSource>().PlayOnce(barks.Notice);

    void NeedHands() => Get<customCharacterControllerManager>()?.disableCustomCharacterControllerState();
}
