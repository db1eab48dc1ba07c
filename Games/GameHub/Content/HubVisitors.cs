/*
 * Yields the desk with its queue, the receptionist, the pile of coins with its mat, the messages
 * around them and the engine for the guests. Build is an iterator: its body runs while the scene
 * is enumerated, and the counters in its locals live on in the lambdas of the messages, which are
 * asked again and again. It needs a house with at least two rooms, whose purchase zones hold a
 * ShortOfCoins, and a first style set to which the messages are added. Visitor makes the walking
 * shell of a guest, and Guests holds the looks.
 */
namespace Quandrel.GameHub.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.GameHub.House;
using Quandrel.GameHub.House.Visitors;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using static Quandrel.GameHub.Content.DollHouse;

/// <summary>The desk, the coins beside it, and those who come to play.</summary>
public static class HubVisitors
{
    private const int Looks = 12;

    /// <summary>Until one looks around.</summary>
    private const float Arriving = 2, AtIt = 2, Reading = 2.5f;

    /// <summary>Of whoever stands on the mat already when he is paid: only who steps onto it takes the coins.</summary>
    private const float Patience = 1.5f;

    /// <summary>How far the receptionist steps aside for the player.</summary>
    private const float BesideDesk = .25f;

    private static readonly Vector3 Desk = new(2.95f, 0, -1.75f), Behind = Desk + new Vector3(.3f, 0, .74f), Coins = new(1.35f, 0, -1.0f),
        Gate = new(4.9f, 0, -5.1f);

    /// <summary>
    /// The entries are templates, so a figure is made when its look is used, from guest 1 to 12.
    /// Hair is set to short whatever the outfit says.
    /// </summary>
    private static readonly CharacterPallette Guests = new()
    {
        Characters = [.. Enumerable.Range(1, Looks).Select(static number =>
            new CharacterPallette.Character(new(() => Playing.Guest(Outfit.Guest(number) with { Hair = Hairs.Short }, $"Visitor {number}")),
                "Person"))],
    };

    public static IEnumerable<SceneObject> Build(HouseBehaviour house)
    {
        // The line begins at (2.2, 0, -3.25) and its offset leads to the left and away from the
        // house, so it grows away from the gate at x = 4.9.
        var start = new SceneObject("Queue Start", position: Desk + new Vector3(-.75f, 0, -1.5f));
        var desk = new VisitorDeskBehaviour { _queueStartLocation = start.Transform, _queueOffsetPerVisitor = new(-.74f, 0, -.3f) };
        yield return start;
        yield return new SceneObject("Desk", position: Desk)
        {
            desk, GroundMeshes.Desk.Drawn(), new ContactShade { Radius = .95f }, Solid(0, 0, 1.2f, 1.2f)
        };
        yield return Receptionist();
        yield return Solid(Behind.X, Behind.Z, .5f, .4f);
        // Rooms 0 and 1 are the first on sale and lie on opposite sides of the hallway, so the
        // point between their pads falls in the hallway, within sight of both.
        RoomBehaviour firstRoom = house._rooms[0], secondRoom = house._rooms[1];
        var between = (firstRoom._purchaseZone.Transform.Position + secondRoom._purchaseZone.Transform.Position) / 2;
        float since = Clock.Time;
        var purse = firstRoom._purchaseZone.Object.GetInChildren<ShortOfCoins>(includeInactive: true)!;
        // Asked anew by the two messages below. They differ in IsTooExpensive alone, so at most
        // one of them applies at a time.
        bool LooksAround() =>
            Clock.Time - since > Arriving && house.BuiltRooms == 0 && IsOnTerrace() && !IsAtChest(house) && !purse.IsSentToChest;
        var poor = HubHints.Message(
            Coins, "Guests pay to play here!\nWin coins for a room!",
            () => LooksAround() && purse.IsTooExpensive, mouth: between, reach: 4.5f, isLoud: true);
        var purpose = HubHints.Message(
            Coins, "Put games in two rooms:\nguests pay to play them!",
            () => LooksAround() && !purse.IsTooExpensive, mouth: between, reach: 4.5f, isLoud: true);

        var trigger = new PlayerColliderTriggerBehaviour();
        var stack = new VisitorCurrencyBankStack
        {
            _currencyTemplate = new(static () => new SceneObject("Coin") { Dropped() }), _spacing = new(.28f, .075f, .28f),
            _playerColliderTrigger = trigger,
        };
        // Set back by two spacings of .28 in x and z, so that the pile spreads across the mat
        // instead of starting in its middle.
        yield return new SceneObject("Coin Stack", position: Coins + new Vector3(-.56f, .03f, -.56f)) { stack };
        var range = new SceneObject("Coin Range", position: Coins)
        {
            new BoxCollider { Size = new(1.9f, 2, 1.9f), Centre = new(0, 1, 0), IsTrigger = true }, trigger, Airy(GroundMeshes.CoinMat),
        };
        float read = 0, waited = 0;
        int lay = 0;
        var hint = HintLine.While(() =>
        {
            // at the foot of the picture, for over the coins are those who have paid them
            int lie = stack.Object.Children.Count;
            // Fewer coins than at the last look means that they are being taken: when 9 become 7
            // the wait starts over, and nobody is told to step off while he is paid.
            bool hasCoins = lie > 0, areFlying = lie < lay;
            lay = lie;
            // Grows while the player stands on the mat beside coins that do not get fewer, and
            // falls to 0 otherwise. Past 1.5 seconds the advice to step off and on again goes
            // before the other text.
            waited = hasCoins && !areFlying && trigger.IsPLayerInTrigger.CurrentValue ? waited + Clock.Delta : 0;
            if (waited > Patience) return HubPads.Again;
            // The 2.5 seconds are a total: read is not set back when the player walks off, so
            // after 1 second now and 1.5 later this text is used up.
            bool isDue = read < Reading && hasCoins && IsNear(Coins);
            if (isDue) read += Clock.Delta;
            return isDue ? "Your guests pay you!" : "";
        });
        bool? hadRoom = null;       // who has just built it has other things to learn first
        // The first question after Arriving fixes hadRoom for both messages. With no room at that
        // time it stays false, and they keep silent even when one is built later; with one room
        // they may speak until the second stands.
        bool IsLonely() =>
            Clock.Time - since > Arriving && (hadRoom ??= house.BuiltRooms > 0) && house.BuiltRooms < 2 && !purse.IsSentToChest;
        const string needsTwo = "Guests come as soon as\nyou have two rooms!";
        var second = secondRoom._purchaseZone;
        var price = second.Object.GetInChildren<ShortOfCoins>(includeInactive: true)!;
        var lonely = HubHints.Message(Coins, needsTwo, () => IsLonely() && !price.IsTooExpensive, mouth: Behind, reach: 4.5f);
        // Nothing else speaks to whoever can't pay it: he reads this also from the mat where guests would pay.
        var poorAndLonely = HubHints.Message(
            Coins, needsTwo, () => IsLonely() && price.IsTooExpensive && IsOnTerrace(),
            mouth: second.Transform.Position, reach: 4.5f, isLoud: true);
        // They join the first garden in style set 0, so that they are shown and hidden along with
        // it.
        house._styleSets[0].Objects.AddRange([purpose, poor, range, hint, lonely, poorAndLonely]);        // nobody is paid at a friend's
        yield return purpose;
        yield return poor;
        yield return range;
        yield return hint;
        yield return lonely;
        yield return poorAndLonely;

        SceneObject spawn = new("Visitor Spawn", position: Gate), exit = new("Visitor Exit", position: Gate + new Vector3(.4f, 0, -.2f));
        yield return spawn;
        yield return exit;
        yield return new SceneObject("Visitors")
        {
            new VisitorEngine
            {
                _desk = desk, _house = house, _visitorTemplate = new(Visitor), _visitorSpawnPoint = spawn.Transform,
                _visitorExitPoint = exit.Transform, _currencyStack = stack,
            },
        };
    }

    private static bool IsNear(Vector3 place) =>
        Scenes.FindTagged("Player") is { } player && Vector3.Distance(player.Transform.Position, place) < AtIt;

    /// <summary>Whoever stands on a plot already reads its sign.</summary>
    private static bool IsOnTerrace() => Scenes.FindTagged("Player") is { } player && player.Transform.Position.Z < 0;

    /// <summary>There its own bubble speaks.</summary>
    private static bool IsAtChest(HouseBehaviour house) =>
        house._chestSlots.Exists(static slot => slot.IsPlayerInTriggerZone.CurrentValue && slot._chestContainer.Object.Children.Count > 0);

    /// <summary>Has been there since before the first guest, and is glad of everybody.</summary>
    private static SceneObject Receptionist()
    {
        var figure = Figure.Create(
            new(Palette.Skins[1], Palette.WoodDark, Palette.Violet, Palette.VioletDark)
            {
                Hair = Hairs.Bunches, Hat = Hats.Cap, HatColour = Palette.Red, Scarf = Palette.Yellow,
            },
            "Receptionist");
        figure.Transform.LocalAngles = new(0, 200, 0);
        figure.Add(new Animator(Welcome.Moves));
        figure.Add(new Welcome());
        return new("Reception", Behind) { new SceneObject("Stance") { new GivesView { Most = BesideDesk }, figure } };
    }

    /// <summary>Counted into piles, though nobody takes great care.</summary>
    private static SceneObject Dropped()
    {
        // The shift is on the inner piece, at most .018 either way, so the outer Coin is free to
        // take its exact place in the stack.
        const float aside = .018f;
        return new("Piece", position: new(Dice.Range(-aside, aside), 0, Dice.Range(-aside, aside))) { Airy(GroundMeshes.StackCoin) };
    }

    private static SceneObject Visitor()
    {
        // Has no figure yet: it is the container for the visuals, and the looks come from Guests
        // through VisitorBehaviour.
        var skin = new SceneObject("Skin") { new GlancesBack { IsActor = true }, new ContactShade { Radius = .42f } };
        var visuals = new PlayerCharacterVisuals { _characterContainer = skin.Transform };
        var agent = new WalkAgent { Speed = 2.6f, Radius = .32f };
        return new SceneObject("Visitor")
        {
            skin, visuals, agent,
            new VisitorBehaviour { _visuals = visuals, _agent = agent, _characterPalette = Guests },
        };
    }
}
