namespace Quandrel.VillageFuse.Content;

using System.Numerics;
using Quandrel.Runtime;

/// <summary>A star on its way to the bar flies round the faces of the villagers, and never rests on one.</summary>
internal sealed class BesideFaces : Component
{
    /// <summary>From the middle of a face, in units of the world: as far as its hair reaches, and a star beside it.</summary>
    private const float Room = .7f, FaceHeight = .95f;

    private List<VillageFuseCharacter> people = [];

    protected override void OnStarted() => people = Scenes.FindAll<VillageFuseCharacter>();

    protected override void OnLateUpdate()
    {
        var camera = OutputCamera.Main;
        if (camera == null) return;
        foreach (var somebody in people)
        {
            if (somebody == null || !somebody.Object.IsActive) continue;
            var middle = somebody._animator.Transform.ToWorld(new(0, FaceHeight, 0));
            Vector3 face = camera.WorldToScreen(middle), edge = camera.WorldToScreen(middle + Room * Stage.Current.Camera.Right);
            var place = Transform.Position;
            Vector2 away = new(place.X - face.X, place.Y - face.Y);
            float room = MathF.Abs(edge.X - face.X), far = away.Length();
            if (far >= room) continue;
            away = far < 1 ? Vector2.UnitX : away / far;
            Transform.Position = place with { X = face.X + away.X * room, Y = face.Y + away.Y * room };
        }
    }
}
