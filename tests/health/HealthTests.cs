/*
 * Checks the life of one character: blows, shields, blocks, weak spots, harm over time, healing,
 * death and rising again. A test first sets up life, then calls Start, which puts attacker and
 * character into the scene and runs a frame, and then strikes with Hit or calls life and
 * applyDamage directly. The diary hangs on the character and writes down what life's events tell,
 * so tests can count deaths and check their order.
 */
namespace HollowHunt.Tests;

public class HealthTests : SceneTest
{
    class Diary : Behaviour
    {
        public List<string> Lines = [];
        public void Note(string line) => Lines.Add(line);
    }

    readonly Diary diary = new();
    readonly health life = new();
    readonly SceneObject character, attacker = new("Attacker") { Tag = "enemy", Position = new(0, 0, 5) };

    /// <summary>
    /// Nothing enters the scene here, so a test can still change life and add parts to the
    /// character before Start runs the first frame.
    /// </summary>
    public HealthTests()
    {
        life.deadFuncionCall.Add(diary.Note, "died");
        life.eventOnDamage.Add(diary.Note, "hurt");
        character = new("Ada") { life, diary };
    }

    void Start()
    {
        Add(attacker);
        Add(character);
        RunFrame();
    }

    /// <summary>
    /// Without other wishes it strikes the character itself, from one step in front of him, with no
    /// weapon and no kind of damage (-1).
    /// </summary>
    void Hit(float amount, SceneObject target = null, SceneObject weapon = null, bool ignoreShield = false, bool blockable = true,
        int type = -1, Vector3? at = null) =>
        applyDamage.checkHealth(weapon, target ?? character, amount, Vector3.Back, at ?? character.Transform.Position + Vector3.Forward, attacker, false, true,
            ignoreShield, false, blockable, false, -1, type);

    int Deaths => diary.Lines.Count(line => line == "died");

    [Fact]
    public void One_blow_counts_once_and_a_body_part_passes_it_on()
    {
        characterDamageReceiver head = new() { damageMultiplier = 2, useHealthAmountOnSpot = true, healhtAmountOnSpot = 30 };
        head.eventOnEmtpyHealthAmountOnSpot.Add(diary.Note, "head lost");
        character.Add(new SceneObject("Head") { head });
        life.checkDamageReceiverOnChildrenTransform = true;
        Start();

        Hit(10, weapon: attacker);
        // The same weapon strikes again in the same moment, which must not count: 90, not 80. The
        // .4 s below let it count again.
        Hit(10, weapon: attacker);
        Assert.Equal(90, life.healthAmount);
        Run(.4f);
        Hit(10, head.SceneObject, attacker);
        // Blows without a weapon aren't held back as repeats. The head doubles each of the three:
        // 90 - 3 * 20 = 30.
        Hit(10, head.SceneObject);
        Hit(10, head.SceneObject);
        Assert.Equal(30, life.healthAmount);
        Assert.Single(diary.Lines, "head lost");
        Assert.False(applyDamage.checkCanBeDamaged(null, attacker, 10, default, default, null, false, false, false, false, false, false, -1, -1));
    }

    /// <summary>
    /// Each entry names a state that lessens or stops ordinary damage and sets it on a started
    /// life. The name is shown when the test fails.
    /// </summary>
    public static TheoryData<string, Action<health>> Protections => new()
    {
        { "halved damage", life => (life.generalDamageMultiplerActive, life.generalDamageMultiplier) = (true, .5f) },
        { "a hit a moment ago", life => life.takeHealth(1) },
        { "a perfect block", life => (life.blockDamageActive, life.blockDamageProtectionAmount) = (true, 1) },
        { "only known kinds of damage", life => life.useDamageTypeCheck = life.checkOnlyDamageTypesOnDamageReceived = true },
        { "a vehicle", life => life.driving = true },
        { "no health that could be taken", life => life.initializeHealthAmount(0) },
    };

    [Theory, MemberData(nameof(Protections))]
    public void Nothing_but_invincibility_saves_from_being_killed(string protection, Action<health> protect)
    {
        Start();
        protect(life);
        life.setInvincibleState(true);
        applyDamage.killCharacter(character);
        Assert.False(life.dead, protection);

        life.setInvincibleState(false);
        // He is killed twice by different ways and then struck. Once he is dead, none of this may
        // tell of a death again or move his health from 0.
        applyDamage.killCharacter(attacker, character, Vector3.Back, default, attacker, false);
        applyDamage.killCharacter(character);
        Run(.5f);
        Hit(10);
        Assert.True(life.dead, protection);
        Assert.Equal((0, 1), (life.healthAmount, Deaths));
    }

    [Fact]
    public void Whoever_is_killed_again_while_others_hear_of_the_hit_dies_once()
    {
        // The kill comes from inside the handling of the blow, before Hit has returned, so life
        // must notice that he died meanwhile and not let him die again.
        life.eventOnDamage.Add(life.killCharacter);
        Start();
        Hit(10);
        Assert.Equal((true, 1), (life.dead, Deaths));
    }

    [Fact]
    public void A_shield_takes_what_it_can_unless_the_attack_ignores_it()
    {
        shieldSystem shield = new() { shieldAmount = 50 };
        characterDamageReceiver arm = new();
        character.Add(shield);
        character.Add(new SceneObject("Arm") { arm });
        (life.useShield, life.mainShieldSystem) = (true, shield);
        life.checkDamageReceiverOnChildrenTransform = true;
        int touched = 0;
        shield.eventOnDamageShield.AddListener(() => touched++);
        Start();

        // what only says of what kind it is goes through
        Hit(0, type: 3);
        Assert.Equal(0, touched);
        Hit(30);
        // The shield pays the whole 30 out of its 50, and health stays as it was.
        Assert.Equal((100, 20), (life.healthAmount, shield.shieldAmount));
        Hit(5, ignoreShield: true);
        Assert.Equal((95, 20), (life.healthAmount, shield.shieldAmount));
        // nothing gets past it to a single part of the body
        Hit(5, arm.SceneObject, ignoreShield: true);
        Assert.Equal((95, 15), (life.healthAmount, shield.shieldAmount));
        Hit(30);
        // The shield has 15 left for a blow of 30, so the other 15 go to health: 95 - 15 = 80.
        Assert.Equal((80, 0), (life.healthAmount, shield.shieldAmount));

        shield.regenerateShield = true;
        shield.regenerateShieldTime = 1;
        shield.regenerateShieldAmount = 20;
        Run(.9f);
        Assert.Equal(0, shield.shieldAmount);
        Run(3);
        // After a quiet second it grows by 20 at a time, and the last step is cut off at the 50 it
        // began with.
        Assert.Equal(50, shield.shieldAmount);
    }

    [Fact]
    public void The_bar_on_the_screen_shows_the_health_for_a_while()
    {
        SceneObject shown = new("Shown"), hidden = new("Hidden"), bar = new("Bar") { new Slider() };
        hidden.Add(bar);
        Add(shown);
        Add(hidden);
        (life.healthSlider, life.healthSliderText) = (bar.Get<Slider>(), new());
        (life.hideHealthSliderWhenNotDamageReceived, life.timeToHideHealthSliderAfterDamage) = (true, 1);
        life.mainHealthSliderTransform = bar.Transform;
        life.mainHealthSliderParent = shown.Transform;
        life.hiddenHealthSliderParent = hidden.Transform;
        Start();
        Run(1.2f);
        Hit(30);
        Assert.Equal((70, "70", shown.Transform), (life.healthSlider.Value, life.healthSliderText.Text, bar.Transform.Parent));
        Run(1.2f);
        // The bar is hidden by hanging it under another parent, so the test looks at the parent
        // and not at whether the bar is active.
        Assert.Equal(hidden.Transform, bar.Transform.Parent);
    }

    [Fact]
    public void Weak_spots_multiply_kill_and_are_whole_again_after_death()
    {
        SceneObject head = new("Head") { Position = new(0, 2, 0) }, heart = new("Heart") { Position = new(0, 1, 0) };
        character.Add(head);
        character.Add(heart);
        life.advancedSettings = new()
        {
            useWeakSpots = true,
            weakSpots =
            [
                new()
                {
                    name = "Head", spotTransform = head.Transform, damageMultiplier = 3, useHealthAmountOnSpot = true, healhtAmountOnSpot = 50,
                    ignoreWeakSpotIfHealthEmpty = true
                },
                new()
                {
                    name = "Heart", spotTransform = heart.Transform, killedWithOneShoot = true, needMinValueToBeKilled = true, minValueToBeKilled = 5,
                    sendFunctionWhenDie = true, damageFunction = { { diary.Note, "pierced" } }
                },
            ],
        };
        Start();

        Hit(20, at: head.Transform.Position);
        // The head triples the 20 to 60, which also uses up the 50 that the spot had of its own.
        Assert.Equal(40, life.healthAmount);
        // An empty spot is passed over, so even a point right at the head now belongs to the
        // heart, index 1.
        Assert.Equal(1, life.getClosesWeakSpotIndex(head.Transform.Position));
        // 6 is above the 5 that the heart needs to kill at one blow, though 40 health are left.
        Hit(6, at: heart.Transform.Position);
        Assert.True(life.dead);
        Assert.Equal(["hurt", "hurt", "died", "pierced"], diary.Lines);

        life.resurrect();
        // Rising fills the spots again, so the head is found once more.
        Assert.Equal(0, life.getClosesWeakSpotIndex(head.Transform.Position));
    }

    /// <summary>
    /// The blow of 40 lands just in front of him. Half a block lets 20 through, a full one nothing;
    /// turned by 180 he has it at his back, outside the range, and loses all 40.
    /// </summary>
    [Theory]
    [InlineData(.5f, 90, 0, 80)]
    [InlineData(1, 90, 0, 100)]
    [InlineData(1, 90, 180, 60)]
    public void Blocks_take_their_share_of_what_comes_from_the_front(float share, float angle, float turned, float left)
    {
        life.useMaxBlockRangeAngle = true;
        (life.blockDamageActive, life.maxBlockRangeAngle) = (true, angle);
        Start();
        life.setBlockDamageProtectionAmount(share);
        character.Transform.Angles = new(0, turned, 0);
        Hit(40, at: new Vector3(0, 1.6f, .2f));
        Assert.Equal(left, life.healthAmount);
    }

    /// <summary>
    /// The blow of 20 is multiplied by one less the resistance: .5 leaves 10, -.5 makes it 30. At
    /// 1.5 that would fall below zero, and he just loses nothing.
    /// </summary>
    [Theory]
    [InlineData(.5f, 90)]
    [InlineData(-.5f, 70)]
    [InlineData(1.5f, 100)]
    public void The_body_resists_some_kinds_of_damage(float resistance, float left)
    {
        life.useDamageTypeCheck = true;
        life.damageTypeInfoList = [new() { Name = "Fire", damageTypeID = 3, damageTypeResistance = resistance }];
        Start();
        Hit(20, type: 3);
        Assert.Equal(left, life.healthAmount);
    }

    [Fact]
    public void Harm_over_time_goes_on_through_invincibility_until_death()
    {
        life.healthAmount = 35;
        life.invincible = true;
        Start();
        Hit(50);
        life.setDamageTargetOverTimeToDeath(10);
        Run(1.8f);
        // The blow of 50 did nothing, but three bites of 10 got through: 35 - 30 = 5. The next is
        // more than he has left and kills him.
        Assert.Equal(5, life.healthAmount);
        Run(.5f);
        Assert.Equal((true, 1, false), (life.dead, Deaths, life.receivingDamageOverTimeActive));
    }

    [Fact]
    public void Invincibility_ends_with_the_last_who_wants_it_or_with_its_time()
    {
        Start();
        life.enableOverrideAndActivateInvincibleState();
        life.enableOverrideAndActivateInvincibleState();
        // Two have asked for invincibility, and this plain switch mustn't override them. It lasts
        // until both have taken their wish back.
        life.setInvincibleState(false);
        life.disableOverrideAndActivateInvincibleState();
        Assert.True(life.invincible);
        life.disableOverrideAndActivateInvincibleState();
        Assert.False(life.invincible);

        life.setInvincibleStateDuration(1);
        Run(.9f);
        Hit(10);
        // The first blow falls after .9 s and is lost, the second after 1.1 s, past the duration
        // of 1 s, and takes its 10.
        Run(.2f);
        Hit(10);
        Assert.Equal(90, life.healthAmount);
    }

    [Fact]
    public void After_death_a_character_is_whole_and_its_first_pickup_counts()
    {
        life.useEventOnHealthValueList = true;
        life.eventOnHealthValueList =
        [
            new() { Name = "Weak", minDamageToReceive = 30, useDamagePercentage = true, callEventOnce = true, eventToCall = { { diary.Note, "weak" } } }
        ];
        life.resurrectAfterDelayEnabled = true;
        life.resurrectDelay = 1;
        life.eventToResurrectAfterDelay.Add(life.resurrect);
        Start();
        Hit(75);
        // He is at 25 already, below the 30 percent, so this blow mustn't write "weak" a second
        // time in the same life.
        Hit(5);
        applyDamage.killCharacter(character);
        Run(.9f);
        Assert.True(life.dead);
        Run(.2f);
        Assert.Equal((false, 100), (life.dead, life.healthAmount));

        Hit(80);
        // He lacks 80, so he takes 80 of the 90. Asking already sets that amount aside, which is
        // why the next question gets 0 though his health is still 20. Keep the order of these
        // calls.
        Assert.Equal(80, applyDamage.getHealthAmountToPick(character, 90));
        Assert.Equal(0, applyDamage.getHealthAmountToPick(character, 50));
        applyDamage.setHeal(80, character);
        Assert.Equal(100, life.healthAmount);
        // One for each life: rising makes the event ready to be called again.
        Assert.Equal(2, diary.Lines.Count(line => line == "weak"));
        applyDamage.killCharacter(character);
        Assert.Equal(2, Deaths);
    }

    [Fact]
    public void Health_grows_back_in_steps_after_a_quiet_time()
    {
        life.regenerateHealth = true;
        life.regenerateTime = 2;
        life.regenerateAmount = 5;
        Start();
        Hit(12);
        Run(1.9f);
        Assert.Equal(88, life.healthAmount);
        Run(4.3f);
        // 88 grows to 93 and 98, and the third step stops at 100 instead of 103.
        Assert.Equal(100, life.healthAmount);
        life.increaseMaxHealthAmount(50);
        // A higher limit brings the same amount of health with it.
        Assert.Equal((150, 150), (life.healthAmount, life.maxHealthAmount));
    }
}
