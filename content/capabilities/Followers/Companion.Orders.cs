namespace HollowHunt;

/// <summary>What he does when he is told to.</summary>
partial class Companion
{
    /// <summary>Metres to what he uses, and seconds after which he gives up getting there.</summary>
    const float Reach = 1.7f, Tries = 20;

    /// <summary>Metres to whom he has fly away.</summary>
    const float Bursts = 2.4f;

    Command now = Commands.Follow;
    Transform goal;
    float toldAt;
    bool isAboard;
    /// <summary>What he can do beside fighting; null for nothing.</summary>
    internal useAbilitySimpleAIAction burst;

    public bool Waits => now == Commands.Wait || Hides;
    public bool Hides => now == Commands.Hide;

    /// <summary>Where he waits, or is.</summary>
    public Vector3 Post => Waits && goal != null ? goal.Position : Transform.Position;

    /// <summary>What he is at, as the list of followers says it.</summary>
    public string State => body is { isDead: true } ? "Down" : mind is { onSpotted: true } && now.State != Commands.Attack.State ? "Fighting" : now.State;

    public void Come()
    {
        if (Leader == null) return;

        Stop();
        FollowAgain(Leader.Transform);
        Do(Commands.Follow);
    }

    public void Come(Transform whom)
    {
        if (whom.Get<playerController>() is { isDead: false } && whom.SceneObject != Leader) mind.addPlayerAsPartner(whom.SceneObject);
        Come();
    }

    /// <summary>With an eye on who has told him.</summary>
    public void Wait(Transform forWhom)
    {
        Wait();
        asks = forWhom.SceneObject;
    }

    public void Wait()
    {
        Stop();
        StandHere();
        Do(Commands.Wait);
    }

    public void Attack(Transform target) => Attack(target, Commands.Attack);

    /// <summary>He runs up to him, has everybody around them fly, and fights on.</summary>
    public void Burst(Transform target) => Attack(target, Commands.Burst);

    void Attack(Transform target, Command how)
    {
        Stop();
        var whom = applyDamage.getCharacterOrVehicle(target.SceneObject) ?? target.SceneObject;
        mind.resetAITargets();
        mind.addEnemy(whom);
        mind.enemyAlertActive = true;
        goal = whom.Transform;
        Do(how);
    }

    public void Use(Transform thing)
    {
        Stop();
        NeedHands();
        GoTo(thing);
        Do(Commands.Use);
    }

    public void Hide(Transform place)
    {
        Stop();
        GoTo(place);
        Do(Commands.Hide);
    }

    /// <summary>With something that he could give away.</summary>
    public bool IsArmed => Get<playerComponentsManager>() is var hub && (hub.mainPlayerWeaponsManager is { } guns && guns.isUsingWeapons()
        && !guns.currentWeaponIsMoving() || hub.mainMeleeWeaponsGrabbedManager?.characterIsCarryingWeapon() == true);

    public void Leave()
    {
        Stop();
        Do(Commands.Leave);
        mind.removeCurrentPartner();
        now = Commands.Follow;
        Offer();
    }

    Command expected;

    /// <summary>He is told at whom or what he should look next, if there is anything that could be meant.</summary>
    public void Expect(string command) => expected = Array.Find(Commands.All, one => one.Name == command);

    void GoTo(Transform place)
    {
        goal = place;
        legs.setTarget(place);
        legs.setTargetType(false, true);
        legs.enableCustomNavMeshSpeed(1);
    }

    void StandHere()
    {
        post ??= MakeMark("Post");
        post.Position = Transform.Position;
        goal = post;
        legs.wait(null);
    }

    Transform post;

    void Stop()
    {
        StopLeading();
        if (now == Commands.Drive) LeaveWheel();
        if (body.crouching) body.setCrouchState(false);
        GetUp();
        goal = null;
        expected = null;
        toldAt = Time.Now;
    }

    /// <summary>Sees to what he was told, until it is done.</summary>
    void Carry()
    {
        if (expected is { } missed)
        {
            Say(missed.Misses);
            Gesture(Clips.Shrug);
        }
        expected = null;
        if (now == Commands.Burst && goal != null && Vector3.Distance(goal.Position, Transform.Position) < Bursts && !body.actionActive)
        {
            now = Commands.Attack;
            burst.startAIAction();
            burst.setCustomTarget(goal);
        }
        else if (now == Commands.Attack || now == Commands.Burst)
        {
            if (goal == null || applyDamage.checkIfDead(goal.SceneObject) || !mind.onSpotted && Time.Now > toldAt + Tries) Resume();
        }
        else if (now == Commands.Use)
        {
            if (goal == null || Time.Now > toldAt + Tries) Resume();
            else if ((goal.Position - Transform.Position).WithY(0).Length() < Reach)
            {
                Qorvel_Utils.useDeviceObjectExternally(SceneObject, goal.SceneObject);
                Resume();
            }
            else if (legs.getCurrentTarget() != goal) GoTo(goal);
        }
        else if (Waits && goal != null) KeepPost();
        else if (now == Commands.Drive) SeeToWheel();
    }

    /// <summary>Goes back there after a fight.</summary>
    void KeepPost()
    {
        // nobody can stand where he was told to wait in a car
        if (body.driving || isAboard)
        {
            isAboard = body.driving;
            if (!isAboard) StandHere();
            return;
        }
        if (mind.onSpotted)
        {
            GetUp();
            return;
        }

        bool isThere = Vector3.Distance(goal.Position, Transform.Position) < 1;
        if (!isThere)
        {
            if (legs.getCurrentTarget() != goal) GoTo(goal);
            return;
        }
        if (!legs.isCharacterWaiting()) legs.wait(null);
        if (now == Commands.Wait) SitDownInTime();
        else if (!body.crouching && !IsHound) body.setCrouchState(true);
    }

    /// <summary>Nobody has to be told that it is over.</summary>
    void Resume()
    {
        (now, goal) = (Commands.Follow, null);
        if (Leader != null && !mind.onSpotted) FollowAgain(Leader.Transform);
        Offer();
    }
}
