/*
 * Builds the weapon part of a player's screen and hands its pieces to the player's weapons
 * manager, whose fields hold them from then on. Make first gives each gun its picture and the name
 * of its reticle, then builds the cursors, the laser dot and the corner panel under one canvas.
 * Cursors reads those names again, so the order matters. Nothing here updates the display each
 * frame: labels, icons and slider are only made and wired up, and several panels begin switched
 * off.
 */
using static Qorvel.dynamicReticleSystem;

namespace HollowHunt;

/// <summary>What a player sees of his guns on the screen: a reticle, and in the corner which one he holds and what is left in it.</summary>
public static class WeaponDisplay
{
    const float Wide = 400, High = 104;

    /// <summary>Belongs among the player's parts.</summary>
    public static SceneObject Make(playerComponentsManager character)
    {
        // The manager's list of weapons has to be filled before this runs, because pictures,
        // reticles and lasers are handed out only to the guns that are in it now.
        var weapons = character.mainPlayerWeaponsManager;
        foreach (var weapon in weapons.weaponsList)
        {
            var gun = weapon.weaponSystemManager.weaponSettings;
            gun.weaponIcon = gun.weaponIConHUD = Photographs.Of(Firearm.Of(weapon).Thing);
            gun.useCustomReticle = gun.useDynamicReticle = true;
            // Cursors enters each reticle under this same name, so it has to be set before Cursors
            // is called further down.
            gun.dynamicReticleName = gun.Name;
        }

        var menus = character.mainPauseManager;
        menus.eventToEnableOrDisableAllPlayerHUD.AddListener(weapons.enableOrDisableHUD);
        // Pausing passes false and resuming true to both methods, so the panel and the cursor go
        // and come back together.
        foreach (var (turn, state) in new[] { (menus.eventOnPauseGame, false), (menus.eventOnResumeGame, true) })
        {
            turn.Add(weapons.enableOrDisableHUD, state);
            turn.Add(weapons.enableOrDisableGeneralWeaponCursor, state);
        }
        // One object serves twice: it holds the cursors, and the pause manager gets it as the
        // parent for its dynamic elements. It is made before the laser dot and the corner, so
        // Cursors runs first of the three.
        SceneObject middle = menus.dynamicUIElementsParent = new("Middle") { Pane.Fill(), Cursors(character) };
        // The order is one above the -2 of the canvas on which the telescope shows its picture.
        return new("Weapons") { new Canvas { Order = -1 }, LaserDot(character), middle, Corner(weapons) };
    }

    /// <summary>Where a light falls that nobody else sees.</summary>
    static SceneObject LaserDot(playerComponentsManager character)
    {
        // no target is green
        Color light = new(.55f, .95f, .68f);
        // The same pane lies in the dot and goes to the laser system below, so whatever moves it
        // there moves the dot with its ring and middle.
        Pane place = new() { Size = new(22) };
        SceneObject dot = new("Laser dot")
        {
            place, new Image { Color = Look.Soot.WithAlpha(.55f), Radius = 99, Line = 4, TakesPointer = false },
            new SceneObject("Ring") { Pane.Fill(1, 1, 1, 1), new Image { Color = light, Radius = 99, Line = 2, TakesPointer = false } },
            new SceneObject("Middle") { Pane.At(Align.Center, 5, 5), new Image { Color = light, Radius = 99, TakesPointer = false } },
        };
        // It starts hidden; the laser system holds the object and its pane.
        dot.Active = false;
        laserDotOnScreenSystem shown = new() { laserDotIcon = dot, laserDotIconRectTransform = place, mainPlayerCamera = character.mainPlayerCamera };
        character.SceneObject.Add(shown);
        // Lasers that are switched off count too, or those on guns put away would have no dot once
        // they are drawn.
        foreach (var weapon in character.mainPlayerWeaponsManager.weaponsList)
            foreach (var laser in weapon.SceneObject.GetAllBelow<laserAttachment>(inactiveToo: true)) laser.mainLaserDotOnScreenSystem = shown;
        return dot;
    }

    static SceneObject Cursors(playerComponentsManager character)
    {
        // Makes three cursors that all guns share and one reticle for each gun, and hangs them
        // all, hidden, below one object without size at the middle of the screen.
        var weapons = character.mainPlayerWeaponsManager;
        var reticles = weapons.mainDynamicReticleSystem = character.Add(new dynamicReticleSystem());

        Pane place = weapons.cursorRectTransform = Pane.At(Align.Center, 0, 0);
        weapons.weaponCursor = new("Reticles") { place };
        weapons.weaponCursorRegular = Reticle.Cross.Make();
        weapons.weaponCursorAimingInFirstPerson = Reticle.Post.Make();
        weapons.weaponCursorUnableToShoot = Blocked();
        // The fields are set first and then read back here, so the manager holds the very objects
        // that hang on the screen.
        foreach (var cursor in (SceneObject[])[weapons.weaponCursorRegular, weapons.weaponCursorAimingInFirstPerson,
            weapons.weaponCursorUnableToShoot]) Add(cursor);
        foreach (var weapon in weapons.weaponsList)
        {
            var gun = weapon.weaponSystemManager.weaponSettings;
            var reticle = Firearm.Of(weapon).Reticle.Make();
            Add(reticle);
            // Name, spread and pane go in together: the gun's settings carry the same name, and
            // the pane is the one that gets resized. The spread is the one for aiming in third
            // person.
            reticles.dynamicReticleInfoList.Add(Opens(gun.dynamicReticleName, gun.thirdPersonSpreadAmountAiming, reticle.Get<Pane>()));
        }
        return weapons.weaponCursor;

        void Add(SceneObject cursor)
        {
            // Switched off before it is hung up, so no two cursors show at once at the start.
            cursor.Active = false;
            weapons.weaponCursor.Add(cursor);
        }
    }

    /// <param name="spread">Degrees to each side.</param>
    static dynamicReticleInfo Opens(string name, float spread, Pane pane)
    {
        // of 1080 units, as the camera sees while somebody aims
        const float unitsPerDegree = 19, least = 11;
        // The spread goes to each side, hence the doubling. With 1 degree it is 2 * (11 + 19) = 60
        // units across; with none, 22 remain, so the reticle never closes entirely.
        Vector2 size = new(2 * (least + spread * unitsPerDegree));
        // Every other size is a share of the smallest one. From 60 units it may open to 120, and
        // walking or running adds 21, being in the air 48 and shooting 15.
        return new()
        {
            Name = name, reticleRectTransform = pane, reticleMinDeltaSize = size, reticleMaxDeltaSize = size * 2, reticleScaleSpeed = 9,
            addExtraDeltaSizeOnWalking = true, deltaSizeOnWalking = size * .35f, addExtraDeltaSizeOnRunning = true, deltaSizeOnRunning = size * .35f,
            addExtraDeltaSizeOnAir = true, extraDeltaSizeOnAir = size * .8f, addExtraDeltaSizeOnShooting = true, extraDeltaSizeOnShooting = size * .25f,
            addSpreadToWeapon = true, spreadToWeapon = 2, minSpreadToWeapon = 1, maxSpreadToWeapon = 2,
        };
    }

    /// <summary>A wall is in the way.</summary>
    static SceneObject Blocked() => new("Blocked")
    {
        Pane.At(Align.Center, 30, 30), new Image { Color = Look.Ember, Radius = 99, Line = 3, TakesPointer = false },
        new SceneObject("Bar") { Angles = new(0, 0, 45), Parts = [Pane.At(Align.Center, 26, 3), new Image { Color = Look.Ember, TakesPointer = false }] },
    };

    static SceneObject Corner(playerWeaponsManager weapons)
    {
        // Labels, icon and slider are made and given to the manager before the panels, because the
        // panels below take them from its fields.
        weapons.currentWeaponNameText = Text(Look.SmallSize, Look.Ash, Align.TopRight);
        weapons.currentWeaponAmmoText = Number(Look.HeadingSize, Align.Right);
        weapons.remainAmmoWeaponText = Text(Look.TextSize, Look.Ash, Align.Left);
        (weapons.currentLeftWeaponAmmoText, weapons.currentRightWeaponAmmoText) = (Number(36, Align.Center), Number(36, Align.Center));
        weapons.currentWeaponIcon = new() { KeepsAspect = true, TakesPointer = false };
        weapons.useRemainAmmoWeaponText = true;
        // The slider's bar and the bright strip named Left share this pane, so the strip shows
        // whatever length the slider gives it.
        Pane left = Pane.Fill();
        // It only shows what is left in the magazine; the player can't drag it.
        weapons.ammoSlider = new() { Bar = left, Interactable = false };

        // For one gun: picture on the left, name at the top, loaded rounds large and the rest
        // small beside them. The slider is a strip 4 units high along the bottom edge.
        weapons.singleWeaponHUD = new("One")
        {
            Pane.Fill(),
            Pieces.Mist(Pane.At(Align.Left, 34, 0, 110, 70)), new SceneObject("Picture") { Pane.At(Align.Left, 26, 0, 126, 126), weapons.currentWeaponIcon },
            new SceneObject("Name") { Pane.At(Align.TopRight, 18, 10, 190, 28), weapons.currentWeaponNameText },
            new SceneObject("Loaded") { Pane.At(Align.BottomRight, 82, 16, 90, 50), weapons.currentWeaponAmmoText },
            new SceneObject("Besides") { Pane.At(Align.BottomRight, 14, 16, 58, 42), weapons.remainAmmoWeaponText },
            new SceneObject("Magazine")
            {
                new Pane { AnchorMin = default, AnchorMax = new(1, 0), Pivot = new(.5f, 0), Size = new(0, 4) }, weapons.ammoSlider,
                new Image { Color = Look.Hairline, TakesPointer = false },
                new SceneObject("Left") { left, new Image { Color = Look.Bone.WithAlpha(.8f), TakesPointer = false } },
            },
        };
        // For a gun in each hand: the anchors halve the board, with a number in each half. The
        // line between them runs from a quarter to three quarters of the height.
        weapons.dualWeaponHUD = new("Two")
        {
            Pane.Fill(),
            new SceneObject("Left") { new Pane { AnchorMin = default, AnchorMax = new(.5f, 1), Size = default }, weapons.currentLeftWeaponAmmoText },
            new SceneObject("Between")
            {
                new Pane { AnchorMin = new(.5f, .25f), AnchorMax = new(.5f, .75f), Size = new(1, 0) }, new Image { Color = Look.Hairline, TakesPointer = false }
            },
            new SceneObject("Right") { new Pane { AnchorMin = new(.5f, 0), AnchorMax = Vector2.One, Size = default }, weapons.currentRightWeaponAmmoText },
        };
        (weapons.attachmentAmmoText, weapons.currentAttachmentIcon) = (Number(30, Align.Center), new() { KeepsAspect = true, TakesPointer = false });
        // It sits outside the board, above its right end: the offset of 72 is 8 more than its own
        // height of 64, which leaves a gap.
        weapons.attachmentPanel = new("Second barrel")
        {
            Pane.At(Align.TopRight, 0, -72, 150, 64), new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false },
            new SceneObject("Picture") { Pane.At(Align.Left, 12, 0, 78, 56), weapons.currentAttachmentIcon },
            new SceneObject("Loaded") { Pane.At(Align.Right, 8, 0, 50, 40), weapons.attachmentAmmoText },
        };
        // Hidden until something switches it on, as is the whole panel below.
        weapons.attachmentPanel.Active = false;
        // Both the single and the dual panel fill the same board, so only one of them should be
        // active at a time.
        weapons.weaponsHUD = new("Weapon")
        {
            Pane.At(Align.BottomRight, 30, 28, Wide, High),
            new SceneObject("Board") { Pane.Fill(), new Image { Color = Look.Soot.WithAlpha(.5f), Radius = Look.Radius * 2, TakesPointer = false } },
            weapons.singleWeaponHUD, weapons.dualWeaponHUD, weapons.attachmentPanel,
        };
        weapons.weaponsHUD.Active = false;
        return weapons.weaponsHUD;
    }

    /// <summary>
    /// A text that is too long stays on one line and may shrink to six tenths, from 20 down to 12
    /// for instance.
    /// </summary>
    static Label Text(float size, Color color, Align align) =>
        new() { Font = Look.Texts, Size = size, Color = color, Align = align, Wraps = false, LeastSize = size * .6f, TakesPointer = false };
    /// <summary>
    /// Unlike Text it sets no least size.
    /// </summary>
    static Label Number(float size, Align align) =>
        new() { Font = Look.Texts, Bold = true, Size = size, Color = Look.Bone, Align = align, Wraps = false, TakesPointer = false };
}
