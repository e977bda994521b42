/// <summary>What the player sees last: the face of whoever was faster.</summary>
public class JumpScare : Behaviour
{
    const string EnemyTag = "enemy", KillersAction = "Kill";

    /// <summary>Lets a melee blow bring the scare as well.</summary>
    public bool isJumpScareActive;
    /// <summary>Expected to open the revive countdown.</summary>
    public EventList onJumpScarePlayer = new();
    /// <summary>The player has earned another chance and sees through their own eyes again.</summary>
    public EventList onCameraReset = new();

    [RunTime] public Camera camera, cameraEnemy;
    [RunTime] public health health;
    [RunTime] public damageScreenSystem damageScreenSystem;

    bool jumpscared;
    playerActionSystem killer;

    protected override void OnStart()
    {
        var together = Transform.Parent ?? Transform;
        // others may wait there, switched off, for pictures of him
        camera = together.GetAllBelow<Camera>().Find(static eye => eye is { Enabled: true, Target: null }) ?? together.GetBelow<Camera>();
        damageScreenSystem = together.GetBelow<damageScreenSystem>();
        health = Get<health>();
    }

    protected override void OnContactEnter(Contact contact)
    {
        if (contact.SceneObject is { Tag: EnemyTag } enemy) Seize(enemy);
    }

    protected override void OnContactStay(Contact contact) => OnContactEnter(contact);

    protected override void OnTriggerEnter(Collider other)
    {
        if (!isJumpScareActive || other.Tag != EnemyTag || other.Get<hitCombat>() is not { } blow) return;

        // the blow itself does the harm, and somebody who survives it keeps their eyes
        var (enemy, root) = (other.SceneObject, blow.currentPlayer is { } owner ? Root(owner) : Root(other.SceneObject));
        Tween.After(this, 0, () =>
        {
            if (health is not { dead: false }) DoJumpscare(enemy, root);
        });
    }

    /// <summary>The enemy has the player in its hands.</summary>
    public void Seize(SceneObject enemy)
    {
        if (jumpscared) return;

        health?.killCharacter();
        // whoever has just been given another chance can't be killed yet
        if (health is not { dead: false }) DoJumpscare(enemy, Root(enemy));
    }

    /// <summary>Once a life.</summary>
    public void DoJumpscare(SceneObject enemy, SceneObject enemyRoot)
    {
        if (jumpscared) return;

        jumpscared = true;
        ChangeCameraToEnemy(enemy, enemyRoot);
        isJumpScareActive = false;
        killer = enemyRoot.GetBelow<playerActionSystem>();
        killer?.activateCustomAction(KillersAction);
        onJumpScarePlayer.Call();
    }

    /// <summary>Expected to be told of every death: one without a killer has no face to show, but the same end.</summary>
    public void EndWithoutKiller() => Tween.After(this, .1f, () =>
    {
        if (jumpscared || health is not { dead: true }) return;

        jumpscared = true;
        killer = null;
        onJumpScarePlayer.Call();
    });

    public void ChangeCameraToEnemy(SceneObject enemy, SceneObject enemyRoot)
    {
        damageScreenSystem?.setDamageDirectionWithDamageScreen(enemy);
        // a killer without a camera of its own is seen through the player's eyes
        if (FindCamera(enemyRoot) is { } killersView)
        {
            if (camera is not null) camera.Enabled = false;
            cameraEnemy = killersView;
            cameraEnemy.SceneObject.Active = cameraEnemy.Enabled = true;
            cameraEnemy.Get<ShakePosition>()?.Shake();
        }
        if (enemyRoot.Get<MonsterInfo>()?.data is { } killer) SpawnManager.Instance?.monsterKilledPlayer = killer;
    }

    /// <summary>Gives the player back their own eyes, for a rewarded ad.</summary>
    public void ResetCamera()
    {
        if (AdManagerMedialink.Instance is { } ads) ads.ShowRewardedAds(GiveBackCamera, "default");
        else GiveBackCamera();
    }

    public void SetJumpScareActive(bool state) => isJumpScareActive = state;
    public void ResetJumpscare() => jumpscared = false;

    void GiveBackCamera()
    {
        if (camera is not null) camera.Enabled = true;
        if (cameraEnemy is not null) cameraEnemy.Enabled = false;
        jumpscared = false;
        // what comes next may be a fall
        SpawnManager.Instance?.monsterKilledPlayer = null;
        killer?.stopCustomAction(KillersAction);
        MedialinkManager.banner?.SetBannerVisible(false);
        onCameraReset.Call();
    }

    static SceneObject Root(SceneObject enemy) => (enemy.Transform.Parent ?? enemy.Transform).SceneObject;

    // it waits switched off, so that no monster is looked through before its time
    static Camera FindCamera(SceneObject root) => root.GetBelow<Camera>(inactiveToo: true);
}

/// <summary>A monster whose touch kills those who help the player.</summary>
public class KillCharacter : Behaviour
{
    protected override void OnContactEnter(Contact contact)
    {
        if (contact.SceneObject is { Tag: "friend" } victim) victim.Get<health>()?.killCharacter();
    }
}
