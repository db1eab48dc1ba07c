namespace Quandrel.Rafts.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>
/// Belongs on counters over the far water: they are gone for as long as a crew sails behind them, or one would see bodies without faces.
/// </summary>
internal sealed class ClearOfFaces : Component
{
    /// <summary>From the feet of a sailor to the middle of his head, and from there to the top of his hat.</summary>
    private const float Head = .9f, Around = .5f;

    /// <summary>So long they stay away at least: they don't flicker while somebody rocks along their edge.</summary>
    private const float Away = .6f;

    private float until;

    public required CanvasGroup Face { get; init; }
    public required IReadOnlyList<Raft> Rafts { get; init; }

    protected override void OnLateUpdate()
    {
        var camera = OutputCamera.Main;
        if (camera != null && HidesSomebody(camera, ((RectTransform)Transform).ScreenRect)) until = Clock.Time + Away;
        Face.Alpha = Face.Alpha.Blinking(Clock.Time >= until);
    }

    private bool HidesSomebody(OutputCamera camera, in Rect place)
    {
        for (int i = 0; i < Rafts.Count; i++)
        {
            var crew = Rafts[i].Crew;
            for (int k = 0; k < crew.Count; k++)
            {
                var middle = crew[k].Transform.Position + Head * Vector3.UnitY;
                Vector3 face = camera.WorldToScreen(middle), top = camera.WorldToScreen(middle + Around * camera.Pose.Up);
                if (place.Grow(top.Y - face.Y).Contains(new(face.X, face.Y))) return true;
            }
        }

        return false;
    }
}
