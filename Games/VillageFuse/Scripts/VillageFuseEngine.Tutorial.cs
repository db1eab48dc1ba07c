/*
 * Runs the guide's lessons as asynchronous scripts of speech, cameras and waits. CheckTutorialStep
 * starts the script that fits TutorialStep and the mode: two introductions or the video step when
 * tapping to build, two lessons on the board. The scripts do not get told what the player does;
 * they use Poll to look at houses, blocks and level until a goal is met. The first script of each
 * pair raises TutorialStep and calls CheckTutorialStep to start the second. They need _character1,
 * and on the board also its MyBlock, which they move about as the guide's seat.
 */
namespace Quandrel.VillageFuse;

using Quandrel.Runtime;

/// <summary>What the guide says and waits for: on the island of the beginning, and on the board.</summary>
public sealed partial class VillageFuseEngine
{
    private const double POLL = .25;
    /// <summary>
    /// Lies outside the lessons 0 and 1. It has a script only in tap-to-build mode; on the board a
    /// step of 10 counts as finished, like any step above 1.
    /// </summary>
    private const int VIDEO_STEP = 10;
    private const string FIRST_ITEM = "Wood";

    /// <summary>0 and 1: the lessons; from 2 on there are none.</summary>
    public int TutorialStep;

    /// <summary>Points at the water until the first house stands.</summary>
    public SceneObject? _tapHereIndicator;
    public SceneObject? _tornadoParent;
    public VirtualCamera? _tornadoCamera;

    /// <summary>The guide.</summary>
    public VillageFuseCharacter? _character1;

    /// <summary>
    /// _tutorialActive is true while a lesson on the board runs and keeps CheckTutorialStep from
    /// starting it twice. The tap-to-build scripts do not set it, so in that mode each check starts
    /// the script of the current step.
    /// </summary>
    private bool _tutorialActive, _multiHouseMessageShown;

    /// <summary>The tornado has been announced to the end; the rest is its own doing.</summary>
    public bool HasAnnouncedTornado { get; private set; }

    public void CheckTutorialStep()
    {
        if (!_tutorialActive) StartTutorialStep();
        // Once the lessons on the board are done the guide has moved into a house, so a seat that
        // is still there is hidden.
        if (!_tapToBuildMode && TutorialStep > 1 && _character1 != null && _character1.MyBlock != null) _character1.MyBlock.Object.SetActive(false);
    }

    public void CheckMultiHouseMessage()
    {
        if (_multiHouseMessageShown || Blocks.Count(static block => block.House != null && block.Object.IsActive) < 2) return;
        // Set before the message starts, so that further houses built during its 11 seconds do not
        // start it again.
        _multiHouseMessageShown = true;
        ShowMultiHouseMessage(DestroyToken).Forget();
    }

    private void StartTutorialStep()
    {
        var ct = DestroyToken;
        if (_tapToBuildMode)
        {
            GameUI.ShowBaseUI(false);
            // Steps other than 0, 1 and 10 start no script here; the player just goes on building.
            if (TutorialStep == VIDEO_STEP) UAVideoStep(ct).Forget();
            else if (TutorialStep == 1) IntroStepTwo(ct).Forget();
            else if (TutorialStep == 0) IntroStepOne(ct).Forget();
            return;
        }

        if (TutorialStep > 1) return;
        _tutorialActive = true;
        // Step 1 means that the first lesson has raised land, so container slots and the base
        // interface are shown from the start. In step 0 both stay hidden.
        bool hasLand = TutorialStep == 1;
        ShowContainerSlots(hasLand);
        GameUI.ShowBaseUI(hasLand);
        if (hasLand)
        {
            // Lesson two needs the level that lesson one gives. A level of 0 becomes 1, while a
            // level of 3 is kept.
            PlayerLevel = Math.Max(PlayerLevel, 1);
            UpdateBlockVisuals();
            GameUI.UpdateXPUI(PlayerLevel, _xpCount, GetLevelXPRequirement());
            TutorialStepTwo(ct).Forget();
        }
        else TutorialStepOne(ct).Forget();
    }

    private async Task IntroStepOne(CancellationToken ct)
    {
        var guide = _character1!;
        // Taps build nothing until the greeting is over, 0.3 + 1.5 + 1 + 1 = 3.8 seconds later,
        // since both the start and the end of a tap look at this flag.
        _preventTapToBuild = true;
        Show(_tapHereIndicator, false);
        Show(_tornadoParent, false);
        ShowCloseUp(guide, true);
        guide.AnimationHappyWave(true);
        await Wait.Seconds(.3, ct);
        await Say("Hello chief!", 1.5);
        await Say("We're finally ready to build our home!", 1);
        ShowCloseUp(guide, false);
        await Wait.Seconds(1, ct);
        _preventTapToBuild = false;
        Show(_tapHereIndicator, true);
        await Wait.Seconds(1, ct);
        guide.AnimationHappyWave(false);
        guide.AnimationLookAtCamera(true);
        guide.Say("Just tap anywhere to deploy buildings!");
        await Poll(() => HouseCount >= 1, ct);
        if (_tapHereIndicator != null) _tapHereIndicator.Transform.TweenScale(0, .5f).OnComplete(() => Show(_tapHereIndicator, false));
        await Wait.Seconds(1, ct);
        // The goals are totals, not houses since the last line. A player who already has 7 houses
        // passes the goals of 2 and 6 at once and hears those lines one after the other, with just
        // their own pauses between.
        await Poll(() => HouseCount >= 2, ct);
        await Say("That's it! Tap to build more!", 1);
        await Poll(() => HouseCount >= 6, ct);
        await Say("It's starting to look nice! Keep building!", 2);
        guide.HideSpeechBubble();
        await Poll(() => HouseCount >= 12, ct);
        guide.AnimationHappyWave(true);
        await Say("Oooh! You have real vision there", 3);
        guide.AnimationHappyWave(false);
        await Poll(() => HouseCount >= 20, ct);
        await Say("It has everything I could have ever dreamed of!", 3);
        guide.HideSpeechBubble();
        await Poll(() => HouseCount >= 30, ct);
        guide.AnimationHappyWave(true);
        guide.Say("I can't wait for us all move in!");
        guide.AnimationHappyWave(false);
        await Wait.Seconds(3.5, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(1, ct);
        // _tutorialActive is still false in this mode, so the check goes straight on to
        // IntroStepTwo.
        TutorialStep++;
        CheckTutorialStep();

        async Task Say(string text, double seconds)
        {
            guide.Say(text);
            await Wait.Seconds(seconds, ct);
        }
    }

    private async Task IntroStepTwo(CancellationToken ct)
    {
        var guide = _character1!;
        Show(_tornadoParent, false);
        // Building stops here for good as far as this script goes: it does not clear the flag, so
        // the town stays as it is while the tornado comes.
        _preventTapToBuild = true;
        ShowCloseUp(guide, true);
        guide.Say("Hey what's up with the wind!");
        await Wait.Seconds(.2, ct);
        guide.AnimationShivering(true);
        await Wait.Seconds(1.8, ct);
        ShowCloseUp(guide, false);
        await Wait.Seconds(1, ct);
        Show(_tornadoParent, true);
        await Wait.Seconds(2, ct);
        guide.Say("Is it a...");
        await Wait.Seconds(2, ct);
        guide.Say("Tornado!?");
        await Wait.Seconds(1, ct);
        Switch(_tornadoCamera, true);
        await Wait.Seconds(2, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(2, ct);
        Switch(_tornadoCamera, false);
        await Wait.Seconds(1, ct);
        guide.Say("It's coming this way!");
        await Wait.Seconds(3, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(3, ct);
        guide.Say("OH NOOO!!!");
        await Wait.Seconds(3.2, ct);
        guide.HideSpeechBubble();
        // Set after the last wait, about 22 seconds from the start, so whoever reads it can rely
        // on the speech being over and the bubble hidden. TutorialStep stays at 1.
        HasAnnouncedTornado = true;
    }

    /// <summary>
    /// Goes by the clock alone, about 22 seconds, and waits for nothing the player does. It leaves
    /// both TutorialStep and the tap lock as they are.
    /// </summary>
    private async Task UAVideoStep(CancellationToken ct)
    {
        var guide = _character1!;
        Show(_tornadoParent, true);
        await Wait.Seconds(.3, ct);
        guide.AnimationHappyWave(true);
        guide.AnimationLookAtCamera(true);
        guide.Say("Tap where you want to build!");
        await Wait.Seconds(3, ct);
        guide.Say("Lets make a nice city!");
        await Wait.Seconds(3, ct);
        guide.AnimationHappyWave(false);
        guide.Say("It's looking wonderful!");
        await Wait.Seconds(3, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(6, ct);
        guide.AnimationShivering(true);
        guide.Say("Hey is that a tornado?");
        await Wait.Seconds(3, ct);
        guide.Say("OH NOOO!!!");
        await Wait.Seconds(4, ct);
        guide.HideSpeechBubble();
    }

    private async Task TutorialStepOne(CancellationToken ct)
    {
        var guide = _character1!;
        var seat = guide.MyBlock!;
        seat.Coordinates = new(-3, 0, 0);
        // Keeps the finger from picking up the guide, whose cell this script sets itself.
        seat.NonInteractable = true;
        seat.Transform.Position = PlaceOf(seat.Coordinates);
        guide.AnimationSwimming(true);
        ShowCloseUp(guide, true);
        await Wait.Seconds(.3, ct);
        guide.Say("Help! \n I can't find land!", setAsOnTapDialgue: true);
        await Wait.Seconds(3, ct);
        ShowCloseUp(guide, false);
        await Wait.Seconds(1, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(.5, ct);
        GameUI.SetTutorialText("Tap to raise land!");
        // The level must come before the visuals and the wait: land can be raised only from its
        // UnlockLevel on, so at level 0 land of level 1 would not answer and the goal below could
        // not be reached.
        PlayerLevel = 1;
        GameUI.UpdateXPUI(1, _xpCount, GetLevelXPRequirement());
        UpdateBlockVisuals();
        // More than 8, so the ninth piece of raised land ends the wait.
        await Poll(() => GetUnsunkenGroundAmouunt() > 8, ct);
        GameUI.HideTutorialText();
        await Wait.Seconds(.5, ct);
        ShowCloseUp(guide, true);
        guide.AnimationSwimming(false);
        guide.AnimationJump();
        // Height 1 is the layer on top of the land. The player chose which land to raise, so the
        // wished cell is only a starting point, and the cell found is stored before the jump is
        // aimed at it.
        seat.Coordinates = FindRoomFor(new(-1, 1, 0));
        seat.Move(PlaceOf(seat.Coordinates), jump: true);
        await Wait.Seconds(.7, ct);
        guide.AnimationHappyWave(true);
        guide.Say("Thank you so much!");
        await Wait.Seconds(2, ct);
        guide.HideSpeechBubble();
        ShowCloseUp(guide, false);
        await Wait.Seconds(.3, ct);
        guide.AnimationHappyWave(false);
        guide.AnimationShivering(true);
        guide.Say("But I'm still so cold!");
        guide.OnTapDialogue = "So cold...";
        // ShowCloseUp locks the seat when it opens and does not unlock it when it closes, so the
        // script has to do so, or the guide could not be tapped or dragged.
        seat.NonInteractable = false;
        await Wait.Seconds(3, ct);
        guide.HideSpeechBubble();
        // Must be false before the check below, which would otherwise not start lesson two. The
        // step is raised before the save is asked for, so that the new step is the one to be kept.
        _tutorialActive = false;
        TutorialStep++;
        DelayedSave();
        CheckTutorialStep();
    }

    private async Task TutorialStepTwo(CancellationToken ct)
    {
        var guide = _character1!;
        var seat = guide.MyBlock!;
        await Wait.Seconds(.5, ct);
        GameUI.SetTutorialText("Press add to get item containers");
        await Poll(() => Blocks.Exists(static block => block.ContainerContent is not null && block.Object.IsActive), ct);
        await Wait.Seconds(2, ct);
        GameUI.SetTutorialText("Tap and hold container to dispence items");
        // Merging uses up pieces, so a player who merges early might not have five at one time.
        // One merged piece, or a house, therefore also ends the wait.
        await Poll(() => Blocks.Count(static block => block.ID == FIRST_ITEM) >= 5 || HasMerged(1), ct);
        GameUI.SetTutorialText("Tap and hold item to merge");
        await Poll(() => HasMerged(2), ct);
        await Wait.Seconds(.5, ct);
        GameUI.SetTutorialText("Keep merging to make a house!");
        await Wait.Seconds(5, ct);
        GameUI.HideTutorialText();
        // The lesson began at level 1 or higher, so this waits for level 2 and passes at once for
        // a player who is there already.
        await Poll(() => PlayerLevel > 1, ct);
        await Wait.Seconds(1, ct);
        GameUI.SetTutorialText("You leveled up!");
        await Wait.Seconds(2, ct);
        GameUI.SetTutorialText("Leveling up unlocks new land. Tap it to raise it!");
        await Wait.Seconds(5, ct);
        VillageFuseBlock? home = null;
        // The condition also stores the house it finds, so home is set once the wait ends. With
        // atOnce false even a house that stands already is noticed a quarter of a second later.
        await Poll(() => (home = Blocks.Find(static block => block.House != null && block.Object.IsActive)) != null, ct, atOnce: false);
        await Wait.Seconds(.8, ct);
        guide.AnimationShivering(false);
        guide.AnimationHappyWave(true);
        ShowCloseUp(guide, true);
        guide.Say("Yay!");
        await Wait.Seconds(1, ct);
        guide.Say("It's so beautiful!");
        await Wait.Seconds(2, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(.5, ct);
        Blocks.Remove(seat);        // the house needs its cell for itself
        JumpInto(guide, PlaceOf(home!.Coordinates), home);
        guide.Say("Home sweet home!", setAsOnTapDialgue: true);
        await Wait.Seconds(3, ct);
        guide.HideSpeechBubble();
        await Wait.Seconds(1, ct);
        ShowCloseUp(guide, false);
        await Wait.Seconds(2, ct);
        // The seat's object carries the guide through the jump, so it is removed only now, 6
        // seconds later, when he has shrunk away and the close-up is closed.
        RemoveBlock(seat);
        GameUI.SetTutorialText("You can drag houses over water to save space.");
        await Wait.Seconds(5, ct);
        GameUI.SetTutorialText("Keep merging to discover new land!");
        await Wait.Seconds(5, ct);
        GameUI.HideTutorialText();
        // No check follows: step 2 has no lesson. Clearing the flag lets later checks run through
        // to the hiding of the seat.
        _tutorialActive = false;
        TutorialStep++;
        DelayedSave();
    }

    private async Task ShowMultiHouseMessage(CancellationToken ct)
    {
        await Wait.Seconds(1, ct);
        GameUI.SetTutorialText("Drag houses on top of each other to boost their bonus!");
        await Wait.Seconds(5, ct);
        GameUI.HideTutorialText();
        await Wait.Seconds(1, ct);
        GameUI.SetTutorialText("You can drag houses on water to save space.");
        await Wait.Seconds(4, ct);
        GameUI.HideTutorialText();
    }

    /// <summary>At least so many pieces of the first line have become something better.</summary>
    private bool HasMerged(int count) => Blocks.Count(static block => block.ID == FIRST_ITEM && block.Level > 0 && block.Object.IsActive) >= count
        || HouseCount > 0;

    /// <summary>
    /// Looks again every quarter of a second, so a goal met 0.3 seconds after the first look is
    /// noticed at about 0.5. A condition that is true from the start returns without waiting,
    /// unless atOnce is false. There is no time limit; apart from the token, only the condition
    /// ends it.
    /// </summary>
    private static async Task Poll(Func<bool> condition, CancellationToken ct, bool atOnce = true)
    {
        if (!atOnce) await Wait.Seconds(POLL, ct);
        while (!condition()) await Wait.Seconds(POLL, ct);
    }
}
