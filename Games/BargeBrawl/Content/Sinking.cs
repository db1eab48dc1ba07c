namespace Quandrel.BargeBrawl.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// A name is read whole or not at all: it dips out of sight before the edge cuts it off, a counter hides it, or it would lie on somebody's face.
/// Nobody reads it over bare planks.
/// </summary>
internal sealed class Sinking : Component
{
    /// <summary>So much of the screen is theirs, from its top, in units of the canvas.</summary>
    private const float Counters = 370;

    /// <summary>From where somebody is to the middle of his head, and how large that is, in units of the canvas.</summary>
    private const float HeadHeight = 1, HeadSize = 64;

    private const float Every = .1f;

    private float next;
    private bool isClear = true;
    private BelowTask? counter;

    protected override void OnLateUpdate()
    {
        var group = Object.Get<CanvasGroup>()!;
        var half = ((RectTransform)Transform).SizeDelta / 2;
        var place = Transform.Position;
        if (Clock.Time >= next)
            (next, isClear) = (Clock.Time + Every, IsManned() && !LiesOnFace(new(place.X, place.Y), half + new Vector2(HeadSize)));
        float wide = half.X * GameView.ScaleFactor;
        bool isWhole = place.X > wide - GameView.Beside && place.X < GameView.Width + GameView.Beside - wide;
        if (counter == null) counter = Scenes.Find<BelowTask>();
        float taken = Counters + (counter == null ? 0 : counter.Lowered);
        group.Alpha = group.Alpha.Blinking(isClear && isWhole && place.Y <= GameView.Height - taken * GameView.ScaleFactor);
    }

    private bool IsManned() => Object.Get<BargeBrawlNameTag>() is not { Raft.CurrentNonMainCharacterCount.CurrentValue: 0 };

    private static bool LiesOnFace(Vector2 place, Vector2 room)
    {
        var camera = OutputCamera.Main;
        if (camera == null) return false;
        return Scenes.FindAll<CharacterResourceBehaviour>().Exists(Covers) || Scenes.FindAll<Parrot>().Exists(one => one.IsOnDuty && Covers(one));

        bool Covers(Component one)
        {
            var face = camera.WorldToScreen(one.Transform.Position + Vector3.UnitY * HeadHeight);
            var away = Vector2.Abs(new Vector2(face.X, face.Y) - place) / GameView.ScaleFactor;
            return away.X < room.X && away.Y < room.Y;
        }
    }
}
