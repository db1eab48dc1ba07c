namespace Quandrel.Playtest;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Somebody who sees the screen and has fingers and a keyboard; nothing reaches the game but through <see cref="Input.Hands"/>.
/// Whoever waits for something gives up after a while and says for what.
/// </summary>
/// <param name="announced">Errors that the script provokes on purpose, by a part of their text.</param>
public sealed class Player(CancellationToken end, List<string> announced)
{
    private const float Patience = 30;
    private const int TapFrames = 4, MostDrags = 8;
    private const double ListSettles = .8;

    /// <summary>Ends when the game is closed.</summary>
    public CancellationToken End => end;

    /// <summary>The picture that is due after this frame.</summary>
    internal string? DuePicture { get; set; }

    /// <summary>From now on, errors that contain this text are part of the play.</summary>
    public void Announce(string error) => announced.Add(error);

    public Task Rest(double seconds) => Wait.Seconds(seconds, end);

    /// <summary>Waits by the player's own clock, also while the game's time creeps or stands still.</summary>
    public async Task Pause(float seconds)
    {
        for (int i = Math.Max(1, (int)(seconds * WorldClock.FramesPerSecond)); i > 0; i--) await Wait.NextFrame(end);
    }

    /// <summary>Waits for something that the script can ask the game.</summary>
    public Task Until(Func<bool> condition, string what, float seconds = Patience) => Until(condition, () => what, seconds);

    /// <summary>Waits until an element with this text or name is on the screen.</summary>
    public Task See(string name, float seconds = Patience) => Until(() => Sight.Find(name) is not null, $"\"{name}\" to be seen", seconds);

    public Task Miss(string name, float seconds = Patience) => Until(() => Sight.Find(name) is null, $"\"{name}\" to be gone", seconds);

    /// <summary>Waits until the button that says so can be reached by a finger, and taps it where it is.</summary>
    public Task Press(string name, float seconds = Patience) =>
        Press(() => Sight.FindButton(name), () => $"the button \"{name}\", which {Sight.WhatHinders(name)}", seconds);

    /// <summary>Enters a game from the selection, wherever its card lies.</summary>
    public async Task PickGame(string name)
    {
        await See("Choose a game");
        await PickFromList(name);
    }

    /// <summary>Presses a button of a long list: drags the list, up or down, until a finger reaches it.</summary>
    public async Task PickFromList(string name)
    {
        await Rest(ListSettles);
        for (int drags = 0; Sight.FindButton(name) is null && drags < MostDrags; drags++)
        {
            bool isPast = Sight.FindButtonAnywhere(name) is { } button && Sight.PlaceOf(button).Y > GameView.Height / 2;
            await (isPast ? Drag(At(.5f, .45f), At(.5f, .3f), .4f) : Drag(At(.5f, .3f), At(.5f, .55f), .4f));
            await Rest(ListSettles);
        }

        await Press(name);
    }

    /// <summary>The same for one button of several that say the same.</summary>
    public Task Press(Func<Control> button, string what) => Press(() => Sight.CanReach(button()) ? button() : null, () => what, Patience);

    /// <summary>Taps a pixel of the game view, counted from its lower left corner.</summary>
    public Task Tap(Vector2 place) => Hold(place, TapFrames / (float)WorldClock.FramesPerSecond);

    /// <summary>A place in shares of the view, from its lower left corner: (0.5, 0.5) is its middle.</summary>
    public static Vector2 At(float x, float y) => GameView.Size * new Vector2(x, y);

    public async Task Hold(Vector2 place, float seconds)
    {
        Input.Hands.Press(place);
        await Pause(seconds);
        Input.Hands.Release();
        await Wait.NextFrame(end);
    }

    /// <summary>Puts a finger down, moves it evenly and lifts it.</summary>
    public async Task Drag(Vector2 from, Vector2 to, float seconds)
    {
        Input.Hands.Press(from);
        int frames = Math.Max(2, (int)(seconds * WorldClock.FramesPerSecond));
        for (int i = 1; i <= frames; i++)
        {
            await Wait.NextFrame(end);
            Input.Hands.Move(Vector2.Lerp(from, to, i / (float)frames));
        }

        await Wait.NextFrame(end);
        Input.Hands.Release();
        await Wait.NextFrame(end);
    }

    public async Task Hold(Key key, float seconds)
    {
        Input.Hands.Hold(key);
        await Pause(seconds);
        Input.Hands.Lift(key);
        await Wait.NextFrame(end);
    }

    /// <summary>Taps a text field, by what stands in it, and types into it.</summary>
    public async Task Type(string field, string text)
    {
        await Press(field);
        foreach (char letter in text) Input.Hands.Type(letter);
        await Hold(Key.Enter, 0);
    }

    /// <summary>Walks with the arrow keys, as the camera sees it, until somebody is near a place on the ground.</summary>
    public Task Walk(Transform walker, Vector3 to, float near = .5f, float seconds = Patience) => WalkUntil(walker, to, way => way < near, seconds);

    /// <summary>The same until something has come of it, on the way there or from walking against it.</summary>
    public Task WalkInto(Transform walker, Vector3 to, string sign, float seconds = Patience) =>
        WalkUntil(walker, to, _ => Sight.Find(sign) is not null, seconds);

    /// <summary>The same until something holds, which is told how far it still is.</summary>
    public async Task WalkUntil(Transform walker, Vector3 to, Func<float, bool> isThere, float seconds = Patience)
    {
        try
        {
            await Until(() =>
            {
                if (walker == null) throw new PlayException("Who was to walk is gone");
                var way = to - walker.Position;
                way.Y = 0;
                bool hasArrived = isThere(way.Length());
                Steer(hasArrived ? default : way);
                return hasArrived;
            }, $"to arrive at {to:0.0}", seconds);
        }
        finally { Steer(default); }
        await Wait.NextFrame(end);
    }

    /// <summary>The same around whatever stands in the way, where the scene has ground to walk on.</summary>
    public async Task FindWay(Transform walker, Vector3 to, float near = .5f, float seconds = Patience)
    {
        const float leash = 1.1f;
        var guide = new WalkAgent { Radius = .4f, Speed = 0 };
        var scout = new SceneObject("Scout", walker.Position with { Y = 0 }) { guide };
        Scenes.Active.Add(scout);
        guide.Destination = to;
        var (seen, since) = (walker.Position, Clock.Time);
        try
        {
            await Until(() =>
            {
                if (walker == null) throw new PlayException("Who was to walk is gone");
                Vector3 ahead = scout.Transform.Position - walker.Position, way = to - walker.Position;
                ahead.Y = way.Y = 0;
                guide.Speed = ahead.Length() < leash ? 9 : 0;
                bool isThere = way.Length() < near;
                if (Vector3.Distance(seen, walker.Position) > .2f) (seen, since) = (walker.Position, Clock.Time);
                if (ahead.Length() > 2 * leash || Clock.Time - since > 1)      // something has come between them
                {
                    guide.Warp(walker.Position with { Y = 0 });
                    since = Clock.Time;
                }

                Steer(isThere ? default : guide.HasPath || ahead.Length() > .4f ? ahead : way);
                return isThere;
            }, $"to arrive at {to:0.0}", seconds);
        }
        finally
        {
            Steer(default);
            scout.Destroy();
        }

        await Wait.NextFrame(end);
    }

    /// <summary>Names this moment: with pictures wanted, it is drawn; the play goes the same way without.</summary>
    public async Task Picture(string name)
    {
        DuePicture = name;
        await Wait.NextFrame(end);
    }

    public static void Expect<T>(T expected, T actual, string what)
    {
        if (!EqualityComparer<T>.Default.Equals(expected, actual)) throw new PlayException($"{what}: {actual}, not {expected}");
    }

    /// <summary>Writes down a number of the end, to compare one way of playing with another.</summary>
    public static void Note(string what, object value) => Console.WriteLine($"  {what}: {value}");

    private async Task Until(Func<bool> condition, Func<string> what, float seconds)
    {
        double until = Clock.RealTime + seconds;
        while (!condition())
        {
            if (Clock.RealTime > until) throw new PlayException($"Waited {seconds} s in vain: {what()}. On the screen: {Sight.Describe()}");
            await Wait.NextFrame(end);
        }
    }

    private async Task Press(Func<Control?> find, Func<string> what, float seconds)
    {
        var last = new Vector2(float.NaN);
        await Until(() =>
        {
            var place = find() is { } button ? Sight.PlaceOf(button) : new(float.NaN);
            bool rests = Vector2.Distance(place, last) < .5f;       // nobody hits what flies past
            last = place;
            return rests;
        }, what, seconds);
        await Tap(last);
    }

    /// <summary>Eight directions, as keys allow them.</summary>
    internal static void Steer(Vector3 way)
    {
        var camera = Stage.Current.Camera;
        var ahead = Vector3.Normalize(new Vector3(camera.Forward.X, 0, camera.Forward.Z));
        float length = way.Length() * .38f, right = Vector3.Dot(way, camera.Right), forward = Vector3.Dot(way, ahead);
        Set(Key.Right, right > length);
        Set(Key.Left, right < -length);
        Set(Key.Up, forward > length);
        Set(Key.Down, forward < -length);

        static void Set(Key key, bool isHeld)
        {
            if (isHeld) Input.Hands.Hold(key);
            else Input.Hands.Lift(key);
        }
    }
}
