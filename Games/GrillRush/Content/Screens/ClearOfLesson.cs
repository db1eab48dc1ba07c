namespace Quandrel.GrillRush.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A sign over the floor, which hangs above the line of the lesson instead of lying under it, while its place is in the picture.</summary>
internal sealed class ClearOfLesson : Component
{
    private const float PerSecond = 20, Gone = .01f;

    private WordsPlate? lesson;
    private Vector3 usual;
    private float raised, size = 1;

    /// <summary>From its middle to its side and to its foot, in units of the world.</summary>
    public required Vector2 Half { get; init; }

    protected override void OnCreated() => usual = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        if (lesson == null) lesson = Scenes.Find<WordsPlate>();
        float below = lesson != null && lesson.ScreenRect is { } words ? Below(words) : 0;
        bool isSeen = below == 0 || Stage.Current.CurvedScreenPoint(Transform.Parent!.Position).Y > 0;
        (raised, size) = (raised.Nearing(below, PerSecond), size.Nearing(isSeen ? 1 : 0, PerSecond));
        Transform.LocalPosition = usual + Vector3.UnitY * raised;
        Transform.LocalScale = new(size < Gone ? 0 : size);
    }

    /// <summary>How much higher it has to hang, in units of the world.</summary>
    private float Below(Rect words)
    {
        var stage = Stage.Current;
        var place = Transform.Parent!.Position + usual;
        Vector3 middle = stage.CurvedScreenPoint(place), above = stage.CurvedScreenPoint(place + Vector3.UnitY);
        float metre = Vector3.Distance(middle, stage.CurvedScreenPoint(place + stage.Camera.Right));
        bool isBeside = MathF.Abs(middle.X - words.Centre.X) > Half.X * metre + words.Width / 2;
        return isBeside ? 0 : MathF.Max(0, words.Top + Half.Y * metre - middle.Y) / (above.Y - middle.Y);
    }
}
