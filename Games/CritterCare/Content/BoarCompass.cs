/*
 * Keeps a round mark with a paw and a needle on a canvas of its own, and moves it in each late
 * update towards the boar that Hunt.Next names. Build puts the parts together. The boar's screen
 * point decides three things: whether the mark is wanted, where the needle points and where the
 * mark sits. Without a boar or a camera it fades out where it was.
 */
namespace Quandrel.CritterCare.Content;

using System.Numerics;
using Quandrel.Application.Content;
using Quandrel.Art;
using Quandrel.Runtime;
using Quandrel.Shared.Content;

/// <summary>A mark at the edge of the picture towards the next boar, while none is in sight.</summary>
public sealed class BoarCompass : Component
{
    private const float Size = 112, Margin = 96, Top = 250, Bottom = 330, Pace = 9, InSight = 60;

    private readonly CanvasGroup _face = new() { Alpha = 0, BlocksTouches = false };

    public required Hunt Hunt { get; init; }
    public required Transform Needle { get; init; }

    public static SceneObject Build(Hunt hunt)
    {
        var needle = new SceneObject("Needle", RectTransform.At(Anchor.Centre, 0, 0, 0, 0));
        var compass = new BoarCompass { Hunt = hunt, Needle = needle.Transform };
        return new("Boar Compass", Canvas.NewRect())
        {
            new Canvas { Band = CanvasBand.Labels, CatchesTouches = false },
            new SceneObject("Mark", RectTransform.At(Anchor.BottomLeft, Anchor.Centre, 0, 0, Size, Size))
            {
                compass, compass._face, new CompassFace { Tone = Theme.Stop, Needle = needle.Transform }, needle,
                Widgets.Icon(RectTransform.At(Anchor.Centre, 0, 2, Size * .62f, Size * .62f), "Paw"),
            },
        };
    }

    protected override void OnLateUpdate()
    {
        bool isWanted = false;
        var (boar, camera) = (Hunt.Next, OutputCamera.Main);
        if (boar != null && camera != null)
        {
            float scale = GameView.ScaleFactor, wide = GameView.Width / scale, high = GameView.Height / scale;
            var seen = camera.WorldToScreen(boar.Transform.Position + Vector3.UnitY);
            Vector2 middle = new(wide / 2, high / 2), place = new Vector2(seen.X, seen.Y) / scale;
            // A point behind the camera is projected to the wrong side, so it is mirrored about
            // the middle: with the middle at 270, 200 becomes 340.
            if (seen.Z < 0) place = middle * 2 - place;
            isWanted = seen.Z < 0 || place.X < InSight || place.X > wide - InSight || place.Y < InSight || place.Y > high - InSight;
            var way = place - middle;
            // Measured from straight up and negated, since angles grow anticlockwise: a boar
            // directly to the right gives -90.
            Needle.LocalAngles = new(0, 0, -MathF.Atan2(way.X, way.Y) * 180 / MathF.PI);
            ((RectTransform)Transform).AnchoredPosition =
                new(Math.Clamp(place.X, Margin, wide - Margin), Math.Clamp(place.Y, Bottom, high - Top));
        }

        _face.Alpha = _face.Alpha.Nearing(isWanted ? 1 : 0, Pace);
    }
}
