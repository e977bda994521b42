namespace Qorvel;

/// <summary>Makes a thing that was thrown hurt whatever it hits first, and then goes away.</summary>
public class launchedObjects : Behaviour
{
    public bool checkCollisionsEnabled = true;
    public bool removeComponentOnCollisionEnabled = true;
    /// <summary>Instead of how fast it hits.</summary>
    public bool useCustomDamageAmount;
    public float customDamageAmount;
    public bool searchPlayerAsDamageAttacker;
    public int damageTypeID = -1;
    public bool damageCanBeBlocked = true;
    public bool ignoreShield;
    public bool canActivateReactionSystemTemporally;
    public int damageReactionID = -1;
    public bool checkOnTriggerEnterEnabled;
    public int layermaskToCheckOnTriggerEnter;
    public bool useRemoteEventOnObjectsFound;
    public List<string> remoteEventNameList = [];

    [RunTime] public SceneObject currentPlayer;
    /// <summary>It passes through its thrower until it hits.</summary>
    [RunTime] public Collider currentPlayerCollider;

    public void setCurrentPlayer(SceneObject player) => currentPlayer = player;
    public void setCurrentPlayerAndCollider(SceneObject player, Collider playerCollider) => (currentPlayer, currentPlayerCollider) = (player, playerCollider);
    public void setOnTriggerInfoCheckState(bool state, int newLayer) => (checkOnTriggerEnterEnabled, layermaskToCheckOnTriggerEnter) = (state, newLayer);
    public void setUseCustomDamageAmountValues(bool state, float newValue) => (useCustomDamageAmount, customDamageAmount) = (state, newValue);
    public void setIgnoreShieldState(bool state) => ignoreShield = state;
    public void setCanActivateReactionSystemTemporally(bool state) => canActivateReactionSystemTemporally = state;
    public void setCamageReactionID(int newValue) => damageReactionID = newValue;
    public void setCheckCollisionsEnabledState(bool state) => checkCollisionsEnabled = state;
    /// <summary>Its thrower can be hit again.</summary>
    public void activateCollision() { }
}
