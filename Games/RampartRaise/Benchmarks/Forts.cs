/*
 * Measures the time of a frame without drawing in two crowded scenes, each in its own PlayedHouse,
 * the first disposed before the second begins. Both drive the player into a game, wait for its
 * engine, fill the engine's lists up to a fixed number, let the scene run on and only then add a
 * row to the table. Wandering moves the leader of the first scene.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.Followers;
using Quandrel.Playtest;
using Quandrel.RampartRaise;
using Quandrel.RampartRaise.Content;
using Quandrel.Runtime;
using People = Quandrel.RampartRaise.Content.Crowd;

/// <summary>
/// Two hundred figures: a crowd on the open desk, all on their way to something heavy, and rivals who gather and are shot at between forts.
/// </summary>
internal sealed class Forts : GameBenchmark
{
    private const int Figures = 200, Pieces = 1500;

    public override void Measure(Table table)
    {
        using (var house = new PlayedHouse("""{"SessionCount":3}"""))
        {
            house.Drive(house.Player.PickGame("Arcade"));
            house.Drive(house.Player.PickFromList("Followers"));
            house.Drive(house.Player.Until(static () => FollowersEngine.Exists(out var crowd) && crowd._followers.Count > 0, "the crowd"));
            var engine = FollowersEngine.Instance!;
            engine.JoystickMode = true;         // they run after somebody who never stands still
            var hero = new SceneObject("Hero") { new Wandering() };
            Scenes.Active.Add(hero);
            engine.PlayerTransform = hero.Transform;
            // Nothing in the body writes to _followers itself: the count must grow through the
            // scene or Activate, or the loop would not end.
            while (engine._followers.Count < Figures)
            {
                var follower = People.Build(engine._followers.Count, new(Dice.Range(-3f, 3), 0, Dice.Range(-6f, -2))).Require<Follower>();
                Scenes.Active.Add(follower.Object);
                follower.Activate();
            }

            // Reaches the followers the game made itself too, not just those built above.
            foreach (var follower in engine._followers) follower._playerTransform = hero.Transform;
            house.Drive(house.Player.Rest(2));
            table.Add($"A frame with {engine._followers.Count} followers on the way without drawing", house.MeasureFrame(), 2, "ms");
        }

        using (var house = new PlayedHouse("""{"SessionCount":3,"GameSaveStates":{"rampartraiseisland":{"Level":4,"LevelAttempts":0}}}"""))
        {
            house.Drive(house.Player.PickGame("Atoll Bastions"));
            house.Drive(house.Player.Until(static () => Scenes.Find<RampartRaiseEngine>() != null, "the forts"));
            var engine = Scenes.Find<RampartRaiseEngine>()!;
            while (engine.RampartRaiseCharacters.Count < Figures)
            {
                // Alternates between the sides: an even count gives 1, an odd one 2. Crew.Usual is
                // read from 0, hence side - 1.
                int side = 1 + engine.RampartRaiseCharacters.Count % 2;
                var home = Atoll.Field.Homes[side] + Dice.InCircle() * 2;
                var rival = Fighters.Rival(side, Crew.Usual[side - 1], home, 3.3f).Require<RampartRaiseCharacter>();
                rival._health = float.MaxValue;
                engine.RampartRaiseCharacters.Add(rival);
                engine._npcCharacters.Add(rival);
                Scenes.Active.Add(rival.Object);
            }

            for (int i = 0; i < Pieces; i++)
            {
                var place = Atoll.Field.Draw(i % 4);
                // Needs its full name, because the constant Pieces of this class hides the type.
                var piece = Quandrel.RampartRaise.Content.Pieces.Build(Atoll.Field.Land, new(place.X, 0, place.Y)).Require<Liftable>();
                engine.LevelLiftables.Add(piece);
                Scenes.Active.Add(piece.Object);
            }

            // Includes characters who were there before the loop. Taken from float.MaxValue,
            // ordinary damage is lost in rounding.
            foreach (var character in engine.RampartRaiseCharacters) character._health = float.MaxValue;
            house.Drive(house.Player.Rest(3));
            table.Add($"A frame with {engine.RampartRaiseCharacters.Count} who fight between forts without drawing", house.MeasureFrame(), 4, "ms");
        }
    }

    private sealed class Wandering : Component
    {
        /// <summary>
        /// x stays within -3 and 3, z within -6 and 0; the unequal rates make the path more than a
        /// circle.
        /// </summary>
        protected override void OnUpdate() => Transform.Position = new(MathF.Sin(Clock.Time) * 3, 0, MathF.Cos(Clock.Time * .7f) * 3 - 3);
    }
}
