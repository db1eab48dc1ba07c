/*
 * Fills the active scene with stacks, tweens, triggers and walking figures, and times the world's
 * step without drawing. Build is kept apart from Measure because Garbage fills its world with it
 * too; a World has to exist before the call. The counts at the top set the load, and Place spreads
 * things over a grid. Waiter and Walker give the triggers and bodies something to do in each
 * physics step.
 */
namespace Quandrel.Benchmarks;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Runtime;

/// <summary>As much as goes on in a full restaurant: stacks of food, guests, cooks, and places that wait for them.</summary>
internal static class Restaurant
{
    private const int Items = 1900, StackHeight = 10, Tweens = 200, Triggers = 100, Bodies = 40, Figures = 60;
    private const double EighthOfFrame = 1000.0 / 60 / 8;

    public static void Measure(Table table)
    {
        using var world = new World();
        // A fixed seed lets each run draw the same random numbers, so that results can be
        // compared.
        world.Random = new Random(1);
        Build();
        world.Step(60);
        table.Add("A restaurant's frame without drawing", Stopped.Median(world.Step, 600), EighthOfFrame, "ms");
        // A frame that logs errors may have skipped work, so its time must not pass as a result.
        if (world.Log.Errors > 0) throw new InvalidOperationException(world.Log.Entries[0].Text);
    }

    public static void Build()
    {
        Scenes.Active.Add(new SceneObject("Floor", layer: Layers.Ground) { new BoxCollider { Size = new(80, 1, 80), Centre = new(0, -.5f, 0) } });
        var items = new List<SceneObject>();
        for (int i = 0; i < Items / StackHeight; i++)
        {
            var stack = new SceneObject("Stack", position: Place(i, 20));
            for (int j = 0; j < StackHeight; j++)
            {
                var item = new SceneObject("Burger", position: new Vector3(0, j * .2f, 0)) { Kitchen.PlainBurger.Drawn() };
                stack.Add(item);
                items.Add(item);
            }

            Scenes.Active.Add(stack);
        }

        // Every ninth item moves, up to index 199 * 9 = 1791, which has to stay below the 1900
        // items. Durations run from 0.5 to 1.1 seconds in steps of 0.1.
        for (int i = 0; i < Tweens; i++) items[i * 9].Transform.TweenLocalMoveY(2, .5f + i % 7 * .1f).Endless(yoyo: true);
        for (int i = 0; i < Triggers; i++)
            Scenes.Active.Add(new SceneObject("Place", position: Place(i, 10) * 2)
            {
                new BoxCollider { Size = new(1.5f, 2, 1.5f), IsTrigger = true }, new Waiter(),
            });
        for (int i = 0; i < Figures; i++)
        {
            var figure = Figure.Create(Outfit.Guest(i));
            figure.Transform.LocalPosition = Place(i, 8) * 2.5f + new Vector3(.9f, 0, .9f);
            var moves = FigureMoves.Animator();
            figure.Add(moves);
            // The first 40 figures get a body and walk; the other 20 only play their animator,
            // with "moving" off.
            if (i < Bodies)
            {
                figure.Layer = Layers.Player;
                figure.Add(new CapsuleCollider { Radius = .3f, Height = 1.4f, Centre = new(0, .7f, 0) });
                figure.Add(new Body { Locked = Axes.Turn });
                figure.Add(new Walker { Phase = i });
            }

            Scenes.Active.Add(figure);
            moves.Set("moving", i < Bodies);
        }
    }

    /// <summary>
    /// Fills row by row, with the grid shifted by half the columns: Place(25, 20) is column 5 of
    /// row 1, so (-5, 0, -9).
    /// </summary>
    private static Vector3 Place(int i, int columns) => new(i % columns - columns / 2f, 0, i / columns - columns / 2f);

    private sealed class Waiter : Component, ITriggerEnter, ITriggerStay, ITriggerExit
    {
        private int inside;

        public void OnTriggerEnter(Collider other) => inside++;

        public void OnTriggerStay(Collider other) { }

        public void OnTriggerExit(Collider other) => inside--;
    }

    private sealed class Walker : Component
    {
        public float Phase;

        private Body body = null!;

        protected override void OnStarted() => body = Object.Require<Body>();

        protected override void OnPhysicsStep()
        {
            // The wanted direction turns in a circle, once in about nine seconds, and Phase sets
            // each walker off at another angle.
            var (x, z) = MathF.SinCos(Clock.Time * .7f + Phase);
            // Adds only what is missing from a speed of 2. With Y taken as 0, falling is left
            // alone: wanting (0, 0, 2) at a velocity of (1, -3, 0) adds (-1, 0, 2).
            body.AddVelocity(new Vector3(x, 0, z) * 2 - body.Velocity with { Y = 0 });
        }
    }
}
