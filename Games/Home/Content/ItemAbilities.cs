/*
 * Gives an item of the home its behaviour by its id. Add runs the entry found in the table, and
 * whatever then has no use of its own gets a Wobbling. The entries are put together from helpers
 * for places, such as Seats, Bathe and Ride, and from helpers for things that switch on, which all
 * end in Toggle. They expect an item that already has its BoxCollider and a child named Model. The
 * order of adding matters, as a tap goes to the first component that takes it, and some helpers
 * fetch what an earlier one has added.
 */
namespace Quandrel.Home.Content;

using System.Numerics;
using Quandrel.Application;
using Quandrel.Art;
using Quandrel.Home.Animals;
using Quandrel.Home.Grid;
using Quandrel.Home.Grid.WaypointableItem;
using Quandrel.Home.Pets;
using Quandrel.Runtime;
using Quandrel.Shared.Content;
using Quandrel.Shared.PlayerCharacter;
using Quandrel.Shared.WaypointGuide;

/// <summary>What the things of the home can do: seats, beds for pets, perches for birds, and all that can be switched on, rolled or played.</summary>
internal static class ItemAbilities
{
    /// <summary>What moves of a thing in use, and what shows only then.</summary>
    public const string Model = "Model", Extra = "Extra";

    /// <summary>
    /// Only whoever steps right up to a seat from before it, or to the edge of a toy, and stops there means to sit down: others walk past.
    /// </summary>
    private const float AtItsEdge = .12f, High = 1;

    /// <summary>Models look along +z when their item looks north, and so do those who sit on them.</summary>
    private static readonly Dictionary<string, Action<SceneObject>> All = new()
    {
        ["Chest Slot"] = ChestStandParts.EquipStand,
        ["Chest Blue"] = ChestStandParts.EquipChest,
        ["Portal Runner"] = Portal,

        ["Sofa"] = static item => Seats(item, Pastime.Reading, .42f, .12f, -.29f, .29f),
        ["Bench"] = static item =>
        {
            Seats(item, Pastime.Reading, .42f, .05f, -.32f, .32f);
            Perch(item, new(.48f, .78f, -.24f));
        },
        ["Armchair"] = static item => Seats(item, Pastime.Reading, .46f, .12f, 0),
        ["Chair"] = static item => Seats(item, Pastime.Eating, .47f, 0, 0),
        ["Toilet"] = static item => Tempt(item, new(0, .41f, .1f)),
        ["Ball Pit"] = static item => Tempt(item, new(0, .16f, 0)),
        ["Deck Chair"] = static item => Seats(item, Pastime.Reading, .38f, .05f, 0),
        ["Log Seat"] = static item => Seats(item, Pastime.Eating, .34f, 0, -.28f, .28f),
        ["Pool"] = static item =>
        {
            // Each place gets its own trigger, but Around cancels the offset of the seat, so both
            // triggers cover the same area around the pool.
            foreach (var place in (ReadOnlySpan<Vector3>)[new(.85f, .18f, .35f), new(-.8f, -.22f, 0)])      // the first in the rubber ring
                Bathe(item, PlayerCharacterParts.Seat(place, 0, Around(item, place)));
            // Added once for all places, since it searches the children and picks the nearest. It
            // needs at least one CharacterInterActionPoint there: MinBy yields null for none, and
            // the distance to it is taken at once.
            item.Add(new Inviting());
        },
        ["Bed"] = static item =>
        {
            item.Add(PlayerCharacterParts.Mattress(new(0, .5f, 0), 0));
            item.Add(new Inviting());
        },
        ["Pet Basket"] = static item => Nest(item, new(0, .12f, 0)),
        ["Play Tent"] = static item => Nest(item, new(0, .12f, .5f)),

        ["Flower Box"] = Bloom,
        ["Plant"] = Bloom,
        ["Vegetable Bed"] = Bloom,

        ["Tree"] = static item => Perch(item, new(.18f, 2.18f, 0)),
        ["Apple Tree"] = static item => Perch(item, new(.12f, 2.22f, 0)),
        ["Blossom Tree"] = static item => Perch(item, new(0, 2.28f, 0)),
        ["Bird Bath"] = static item => Perch(item, new(.22f, .73f, .1f)),
        ["Birdhouse"] = static item => Perch(item, new(0, 1.5f, 0)),
        ["Scarecrow"] = static item => Perch(item, new(-.5f, .98f, 0)),

        ["Floor Lamp"] = static item => Light(item, 1.25f, 1.7f, Palette.YellowLight),
        ["Lantern"] = static item => Light(item, 1.7f, 2, Palette.YellowLight),
        ["Night Table"] = static item => Light(item, .7f, 1.2f, Palette.YellowLight),
        ["Television"] = static item => Light(item, .7f, 1.5f, Palette.BlueLight),
        ["Fireplace"] = static item => Play(item, Embers, new(0, .45f, .3f), light: Palette.OrangeLight),

        ["Piano"] = static item => Play(item, Notes, new(0, 1.1f, .2f), Bounce),
        ["Gramophone"] = static item => Play(item, Notes, new(0, 1.2f, .1f), Bounce),
        ["Guitar"] = static item => Play(item, Notes, new(0, .8f, .2f), Sway(7, .7f)),
        ["Drum"] = static item => Play(item, Notes, new(0, .6f, 0), Bounce),
        ["Bathtub"] = static item =>
        {
            Bathe(item, PlayerCharacterParts.Seat(new(-.3f, .36f, 0), 45, .55f));
            // A tap first tries to seat the player in the tub; only if that fails does it switch
            // the bubbles.
            InviteOrPlay(item, Bubbles, new(0, .65f, 0));
        },
        ["Duck"] = static item => Play(item, Bubbles, new(0, 1, 0), Sway(9, .8f)),
        ["Arcade"] = Arcade,
        ["Globe"] = static item =>
            Play(item, null, default, new Clip("On", 1.6f, loops: true).Turn(Model, [(0, new(0, 180, 0)), (1, new(0, 540, 0))], Ease.Linear)),
        ["Rocking Horse"] = static item => Ride(item, item.Find(Model)!, new(0, .84f, -.04f), 13, 1, Stars, new(0, 1, 0)),
        ["Swing"] = static item => Ride(item, item.Find(Model)!.Find("Seat")!, new(0, .5f, 0), 26, 2.2f, Petals, new(0, 1.7f, 0)),
        ["Trampoline"] = static item => Ride(item, item.Find(Model)!, new(0, .42f, 0), 0, 1.5f, Stars, new(0, .4f, 0), high: 1.3f),

        ["Dice"] = ItemToys.Roll,
        ["Goal"] = ItemToys.Football,
        ["Toy Dispenser"] = ItemToys.Sweets,
    };

    /// <summary>
    /// Modelled at its final size, about .3 high, which is why Notes uses Size 1 while the styles
    /// with balls shrink theirs to .16 or less.
    /// </summary>
    private static readonly MeshRecipe NoteShape = new("Music Note", 500, static () => new Shape(
        Kit.Ball(1, 2).Scale(.075f, .058f, .045f).TurnZ(18).At(0, .05f, 0), Kit.Box(.03f, .27f, .03f, .01f, 1).At(.062f, .06f, 0),
        Kit.Box(.03f, .13f, .03f, .01f, 1).TurnZ(-38).At(.068f, .22f, 0)).TintA());

    /// <summary>
    /// Shared by all items, so vary them by "with", which makes a copy, as Portal and Light do.
    /// Negative gravity lets notes, bubbles and embers rise; drops, petals and stars fall. Drops
    /// alone has no Rate, as it isn't used for a steady stream.
    /// </summary>
    private static readonly ParticleStyle
        Notes = new()
        {
            Mesh = NoteShape, Colours = [Palette.Pink, Palette.Blue, Palette.Yellow, Palette.Mint, Palette.Violet], Glow = .4f, Size = 1,
            SizeSpread = .2f, Speed = 1, Spread = 35, Radius = .3f, Gravity = -.5f, Life = 1.3f, Spin = 60, Rate = 4
        },
        Bubbles = new()
        {
            Mesh = Art.Play.PlainBall, Colours = [((Rgba)0xDFF6FF).Fade(.7f), Palette.White.Fade(.6f)], Glow = .5f, Size = .16f,
            SizeSpread = .6f, Speed = .7f, Spread = 50, Radius = .45f, Gravity = -.4f, Life = 1.6f, Rate = 9
        },
        Drops = new()
        {
            Mesh = Art.Play.PlainBall, Colours = [0xDFF6FF, 0x9DEBF2, Palette.White], Glow = .5f, Size = .15f, SizeSpread = .6f, Speed = 4,
            SpeedSpread = .5f, Spread = 55, Radius = .5f, Gravity = 9, Life = .9f
        },
        Embers = new()
        {
            Mesh = Art.Play.PlainBall, Colours = [Palette.Yellow, Palette.Orange], Glow = 1, Size = .06f, Speed = .9f, Spread = 40,
            Radius = .25f, Gravity = -.7f, Life = 1.1f, Rate = 9
        },
        Petals = new()
        {
            Mesh = Art.Play.PlainBall, Colours = [Palette.PinkLight, Palette.White], Size = .07f, Speed = .5f, Spread = 90, Radius = .7f,
            Gravity = .6f, Life = 1.8f, Rate = 4
        },
        Stars = new()
        {
            Mesh = Treasure.StarShape, Colours = [Palette.YellowLight, Palette.White, Palette.PinkLight], Glow = .7f, Size = .26f,
            Speed = 2.6f, Spread = 50, Radius = .3f, Gravity = 4, Life = .9f, Rate = 6
        };

    /// <summary>
    /// A new clip at each read, so that the switch Toggle adds to it can't pile up on one shared by
    /// several items. It widens as it flattens, 1.05 against .94, and then the reverse; first and
    /// last key are equal, so the loop has no jump.
    /// </summary>
    private static Clip Bounce => new Clip("On", .5f, loops: true)
        .Scale(Model, [(0, Vector3.One), (.25f, new(1.05f, .94f, 1.05f)), (.6f, new(.97f, 1.05f, .97f)), (1, Vector3.One)]);

    public static void Add(SceneObject item, string id)
    {
        // An id that isn't in the table is no error: the item just gets no ability here and goes
        // on to the check below.
        if (All.TryGetValue(id, out var ability)) ability(item);
        // Must come after the ability, which may have brought the use: a Sofa has its Inviting by
        // now and doesn't wobble.
        bool hasUse = item.Get<IInteractableItem>() is not null || item.Get<PlayerColliderTriggerBehaviour>() != null;
        // Here a missing Model would fail, so even an item without an entry in the table needs
        // that child.
        if (!hasUse) item.Add(new Wobbling { Look = item.Find(Model)!.Transform });
    }

    // ---- places ----------------------------------------------------------------------------------------------------

    private static void Seats(SceneObject item, Pastime pastime, float height, float forward, params ReadOnlySpan<float> places)
    {
        var size = item.Require<BoxCollider>().Size;
        foreach (float x in places)
        {
            // The strip on the floor begins at the front edge and reaches .12 beyond it: for an
            // item .8 deep its middle is at z = .46 and it covers .40 to .52. Height 1 puts its
            // middle at .5.
            Vector3 seat = new(x, height, forward), floor = new(0, High / 2, (size.Z + AtItsEdge) / 2);
            // The trigger belongs to the seat and is placed relative to it, so the seat's own
            // offset is taken off again. For the left seat of the Sofa, at x = -.29 and height
            // .42, that gives x = .29 and y = .08. All seats of an item thus share one strip over
            // its full width.
            var trigger = new BoxCollider { Size = new(size.X, High, AtItsEdge), Centre = floor - seat, IsTrigger = true };
            item.Add(PlayerCharacterParts.Seat(seat, 0, trigger));
        }

        item.Add(new Inviting());
        item.Add(pastime);
    }

    /// <summary>
    /// Unlike the strip in Seats this covers the whole item and .12 more on every side: a box of 1
    /// by 1 becomes 1.24 by 1.24. The seat is taken off the centre for the same reason as there.
    /// </summary>
    private static BoxCollider Around(SceneObject item, Vector3 seat)
    {
        var size = item.Require<BoxCollider>().Size;
        return new()
        {
            Size = new(size.X + 2 * AtItsEdge, High, size.Z + 2 * AtItsEdge), Centre = new Vector3(0, High / 2, 0) - seat, IsTrigger = true,
        };
    }

    /// <summary>Everybody tries it: he sits in it from whichever side he comes.</summary>
    private static void Tempt(SceneObject item, Vector3 place)
    {
        item.Add(PlayerCharacterParts.Seat(place, 0, Around(item, place)));
        item.Add(new Inviting());
    }

    /// <summary>From wherever he comes to the water's edge, he is in.</summary>
    private static void Bathe(SceneObject item, SceneObject seat)
    {
        var (water, voice) = (new Particles { Style = Drops }, new SoundSource());
        item.Add(seat);
        // Takes x and z from the seat but a fixed height, so the splash comes from the surface
        // even where the seat is lower: the second place in the Pool is at -.22, its water at .15.
        // "with" changes a copy, and the seat stays put.
        item.Add(new SceneObject("Water", seat.Transform.LocalPosition with { Y = .15f })
        {
            // The particles aren't set to emit, unlike those in Play: Splashing gets them, the
            // voice and the seat to work with.
            water, voice, new Splashing { Seat = seat.Require<CharacterInterActionPoint>(), Water = water, Voice = voice },
        });
    }

    /// <summary>Somebody sits on it and it moves, as it does for whoever only taps it.</summary>
    private static void Ride(
        SceneObject item, SceneObject part, Vector3 seat, float degrees, float seconds, ParticleStyle? style, Vector3 above,
        float high = 0)
    {
        // The seat hangs on the item and not on the part that moves, so Rocking below is given
        // both. The part may be the whole Model or, for the Swing, only its Seat.
        var place = PlayerCharacterParts.Seat(seat, 0, Around(item, seat));
        item.Add(place);
        InviteOrPlay(item, style, above);
        // Has to come last, because the Animator it requires is only added by Toggle, at the end
        // of InviteOrPlay. The Trampoline passes 0 degrees and a throw of 1.3, the others an angle
        // and no throw.
        item.Add(new Rocking
        {
            Part = part.Transform, Seat = place.Require<CharacterInterActionPoint>(), Use = item.Require<Animator>(),
            Degrees = degrees, Seconds = seconds, Throw = high,
        });
    }

    /// <summary>A tap is for whatever comes first: it invites, and only who can't sit down there switches it on.</summary>
    private static void InviteOrPlay(SceneObject item, ParticleStyle? style, Vector3 above)
    {
        var invitation = new Inviting();
        // Must be added before Play, which adds the InteractableItemBehavior: the other way round,
        // a tap would switch the thing and never offer the seat.
        item.Add(invitation);
        Play(item, style, above);
        // Only possible now, as Play has just made that component. Inviting falls back on it when
        // there is no player, when the nearest place is 3.5 or more away, or when RestAt refuses.
        invitation.Otherwise = item.Require<InteractableItemBehavior>();
    }

    /// <summary>
    /// On a layer that picks ignore, so that the trigger of radius .7 doesn't catch taps meant for
    /// the item or its neighbours.
    /// </summary>
    private static void Nest(SceneObject item, Vector3 place) => item.Add(new SceneObject("Pet's Place", place, layer: Layers.IgnorePicks)
    {
        new SphereCollider { Radius = .7f, IsTrigger = true }, new PetSpot(),
    });

    private static void Bloom(SceneObject item) => item.Find(Model)!.Add(new FlowerItemTween { _scale = new(.025f, .07f, .025f), _duration = 1.6f });

    /// <summary>
    /// A child in the item's own space, so the perch goes along when the item is moved or turned.
    /// </summary>
    private static void Perch(SceneObject item, Vector3 place) => item.Add(new SceneObject("Perch", place) { new BirdSpot() });

    private static void Portal(SceneObject item)
    {
        // Kept in a local because its target is needed twice: for the marker, and for the
        // behaviour that links the item to it.
        var waypoint = PlayerCharacterParts.Waypoint("Waypoint", new(0, .6f, .5f));
        waypoint.Require<WaypointGuideTarget>()._marker.Object.Add(new ClearOfKeys { Radius = .7f, IsWhole = true, IsForWalkers = true });
        item.Add(waypoint);
        item.Add(NameOfPortal.Build());
        item.Add(new WaypointableItemBehaviour { _target = waypoint.Require<WaypointGuideTarget>() });
        // Not named Extra and emitting from the start: a portal has no switch, so its motes are
        // always there.
        item.Add(new SceneObject("Motes", position: new(0, .6f, .3f))
        {
            new Particles
            {
                Style = Bubbles with
                {
                    Colours = [Palette.White, Palette.VioletLight, Palette.Shallow], Glow = .9f, Size = .1f, Radius = .8f, Rate = 7,
                },
                IsEmitting = true,
            },
        });
    }

    // ---- things that are on or off ---------------------------------------------------------------------------------

    /// <summary>Something lives while it is on: it moves, and lets things fly.</summary>
    private static void Play(SceneObject item, ParticleStyle? style, Vector3 place, Clip? moves = null, Rgba? light = null)
    {
        // Inactive until the "On" clip switches it by its name. It is made even without style or
        // light, as for the Globe, so that the clips of Toggle have something to switch.
        var extra = new SceneObject(Extra, place, active: false);
        // Emitting is set already, but nothing flies while the object around it is inactive.
        if (style is not null) extra.Add(new Particles { Style = style, IsEmitting = true });
        if (light is { } colour) extra.Add(new ContactShade { Radius = 1.5f, Colour = colour.Fade(.5f), Floor = 0 });
        item.Add(extra);
        // Without moves a still clip stands in, for Toggle needs one to carry the switch of Extra.
        Toggle(item, moves ?? new Clip("On", 1));
    }

    private static void Arcade(SceneObject item)
    {
        // Voice and Stars are made here and added to the item further down; both times it must be
        // the same instance.
        var game = new PlaysForVisitors { Voice = new SoundSource(), Stars = new Particles { Style = Stars } };
        item.Add(game);     // before the machine itself: a tap is for whatever comes first
        Play(item, Notes, new(0, 1.7f, .2f), Bounce, Palette.VioletLight);
        // Set after Play, which creates the machine's component through Toggle.
        game.Machine = item.Require<InteractableItemBehavior>();
        item.Add(game.Voice);
        item.Add(new SceneObject("Prize", new Vector3(0, 1.5f, .3f)) { game.Stars });
    }

    private static void Light(SceneObject item, float height, float reach, Rgba colour)
    {
        // The same idea as in Play, with a reach and height for each lamp: the Floor Lamp has its
        // motes at 1.25 and a glow of radius 1.7. The motes are Embers in the lamp's colour, fewer
        // and spread wider, and keep their rise.
        item.Add(new SceneObject(Extra, position: new(0, height, 0), active: false)
        {
            new ContactShade { Radius = reach, Colour = colour.Fade(.55f), Floor = .004f },
            new Particles { Style = Embers with { Colours = [colour, Palette.White], Size = .045f, Rate = 4, Radius = .4f }, IsEmitting = true },
        });
        Toggle(item, new Clip("On", 1));
    }

    public static void Toggle(SceneObject item, Clip on)
    {
        // A moving clip can be stopped halfway, so this one puts Model back to its turn and scale
        // and hides Extra. Models rest at 180 degrees, and each clip that turns one must count
        // from there, as the Globe does with 180 to 540.
        var rest = new Clip("Off", .1f).Turn(Model, [(0, new(0, 180, 0))]).Scale(Model, [(0, 1f)]).Switch(Extra, (0, false));
        // "Off" is the state to rest in, and the other runs while the bool is true. The name comes
        // from InteractableItemBehavior, so that animator and behaviour mean the same bool.
        var animator = new Animator(
            new StateTable().Add("Off", rest).AddWhile(InteractableItemBehavior.ANIM_BOOL_TOGGLE, on.Switch(Extra, (0, true))));
        // The item must own the animator as well as pass it to the behaviour, because Ride looks
        // it up on the item later.
        item.Add(animator);
        item.Add(new InteractableItemBehavior { _interactionAnimator = animator, _model = item.Transform });
    }

    /// <summary>
    /// Swings from one side to the other and back, so that the loop closes: the Guitar goes from -7
    /// to 7 and to -7 again in .7 seconds. The 180 is the model's turn at rest.
    /// </summary>
    private static Clip Sway(float degrees, float seconds) => new Clip("On", seconds, loops: true)
        .Turn(Model, [(0, new(0, 180, -degrees)), (.5f, new(0, 180, degrees)), (1, new(0, 180, -degrees))]);
}
