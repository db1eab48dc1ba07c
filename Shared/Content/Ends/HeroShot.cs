namespace Quandrel.Shared.Content;

using System.Numerics;
using Quandrel.Art;
using Quandrel.Prototype;
using Quandrel.Runtime;

/// <summary>
/// Belongs on a screen that tells how something has ended. While it is shown, the picture comes over to whom it is about, from the front, in
/// the strip that the screen leaves free, and puppets turn to us. It sets out from where the picture was taken when he was last played:
/// where the game's own camera goes meanwhile doesn't matter, or it would fly through whoever stands about. Afterwards everything is as before.
/// </summary>
public sealed class HeroShot : Component
{
    private const float TurnsIn = .6f, Follows = 5;

    /// <summary>By then all of the screen has popped up.</summary>
    private const float Settles = 1.5f;

    /// <summary>How much of the strip he fills, and of the width of the view.</summary>
    private const float Filled = .86f, FilledWidth = .8f;

    private const float WidestLens = 55;

    /// <summary>Who stands out of the picture is not flown to, past whatever lies between: it begins before him, so much further away.</summary>
    private const float Further = 1.35f;

    /// <summary>Where else to look from when something stands in the way, in degrees from where the game looks.</summary>
    private static readonly float[] Ways = [0, 28, -28, 56, -56, 84, -84];

    private readonly FreeStrip strip = new();
    private readonly List<MeshRenderer> parts = [];
    private readonly List<(Transform Figure, Quaternion Before)> turned = [];
    private readonly List<SceneObject> shown = [], mouths = [];
    private OutputCamera? camera;
    private CameraPose last;
    private Vector3 lastSubject;
    private Bounds subject;
    private (float From, float To) free, settled;
    private float time, heading;
    private bool wasSeen;

    /// <summary>Whom it shows. None: whoever is tagged "Player"; if there is nobody, the picture stays.</summary>
    public Func<IEnumerable<SceneObject>>? Heroes { get; init; }

    /// <summary>By how many degrees it looks down at him, unless the game looks down less.</summary>
    public float Pitch { get; init; } = 16;

    /// <summary>Seconds until it is there: the screen's own things come up meanwhile.</summary>
    public float ComesOverIn { get; init; } = 1.2f;

    /// <summary>How far his feet may stand behind the keys, as a share of the view: where a game has only a bare floor to show there.</summary>
    public float Below { get; init; }

    /// <summary>So much room is left at both sides of him for those who are not to be cut off, in units.</summary>
    public float Beside { get; init; }

    protected override void OnEnabled() => (time, camera) = (0, null);

    protected override void OnDisabled()
    {
        if (camera != null) camera.Aside = null;
        foreach (var (figure, before) in turned)
            if (figure.Object != null) figure.LocalRotation = before;
        turned.Clear();
        foreach (var mouth in mouths)
            if (mouth != null) mouth.Destroy();
        mouths.Clear();
    }

    protected override void OnLateUpdate()
    {
        if (camera == null && !Begin()) return;
        time += Clock.Delta;
        if (!Measure(out var now)) return;
        var next = strip.Of(Object, time < Settles ? Room : settled);
        if (time < Settles) settled = next;
        next.From = MathF.Max(0, next.From - Below * GameView.Height);
        free = (free.From.Nearing(next.From, Follows), free.To.Nearing(next.To, Follows));
        subject = new(subject.Min.Nearing(now.Min, Follows), subject.Max.Nearing(now.Max, Follows));
        TurnHeroes();

        var own = camera!.OwnPose;
        var shot = Frame(own, heading);
        float share = Ease.InOutSine.At(MathF.Min(1, time / ComesOverIn));
        var from = wasSeen ? last with { Position = last.Position + subject.Centre - lastSubject }
            : shot with { Position = Vector3.Lerp(subject.Centre, shot.Position, Further) };
        var rotation = Quaternion.Slerp(from.Rotation, shot.Rotation, share);
        camera.Aside = shot with
        {
            // Around him: on a straight way it would lose sight of him.
            Position = subject.Centre - Vector3.Transform(Vector3.Lerp(SeenFrom(from), SeenFrom(shot), share), rotation), Rotation = rotation,
            FieldOfView = float.Lerp(from.FieldOfView, shot.FieldOfView, share), Height = float.Lerp(from.Height, shot.Height, share),
        };
    }

    private Vector3 SeenFrom(in CameraPose pose) => Vector3.Transform(subject.Centre - pose.Position, Quaternion.Inverse(pose.Rotation));

    /// <summary>Keys that are still to come have their place already, or they would come up over his face.</summary>
    private (float From, float To) Room =>
        (Object.Get<EndScreen>() is { _keys.Object.ActiveSelf: false } end ? end.KeysHigh * GameView.ScaleFactor : 0, GameView.Height);

    private bool Begin()
    {
        shown.Clear();
        if (Heroes is not null) shown.AddRange(Heroes());
        else if (Scenes.FindTagged("Player") is { } player) shown.Add(player);
        var main = OutputCamera.Main;
        if (main == null || !Measure(out subject)) return false;
        (camera, free, last, lastSubject) = (main, strip.Of(Object, Room), main.OwnPose, subject.Centre);
        wasSeen = IsSeen(last, subject.Centre);
        heading = FindWay(main.OwnPose);
        foreach (var hero in shown)
            if (hero != null && hero.FindDeep("Rig") is { Parent.Transform: var figure }) turned.Add((figure, figure.LocalRotation));
        if (Object.Get<EndScreen>() is { IsVictory: false }) Dismay();
        return true;
    }

    /// <summary>Who has lost doesn't smile, unless the game has given him a face of its own.</summary>
    private void Dismay()
    {
        foreach (var (figure, _) in turned)
        {
            if (figure.Object.Find("Rig/Hips/Neck/Head") is not { } head || head.Find("Mouth") != null) continue;
            var mouth = new SceneObject("Mouth", new Vector3(0, Figure.HeadMiddle, 0)) { Faces.Gasp.Airy() };
            head.Add(mouth);
            mouths.Add(mouth);
        }
    }

    private bool Measure(out Bounds all)
    {
        (all, bool isAny) = (default, false);
        foreach (var hero in shown)
        {
            if (hero == null || !hero.IsActive) continue;
            parts.Clear();
            hero.GetAllInChildren(parts);
            foreach (var part in parts)
            {
                var bounds = part.Bounds;
                if (part.Opacity <= 0 || bounds.Size.LengthSquared() < 1e-4f) continue;
                (all, isAny) = (isAny ? all.Join(bounds) : bounds, true);
            }
        }

        var lift = CurvedWorld.Current.Lift(all.Centre) * Vector3.UnitY;        // as he is drawn
        all = new(all.Min + lift, all.Max + lift);
        return isAny;
    }

    private void TurnHeroes()
    {
        float share = Ease.InOutSine.At(MathF.Min(1, time / TurnsIn));
        var toUs = Angles3.ToRotation(0, heading + 180, 0);
        foreach (var (figure, before) in turned)
        {
            if (figure.Object == null) continue;
            var from = figure.Parent is { } parent ? parent.Rotation * before : before;
            figure.Rotation = Quaternion.Slerp(from, toUs, share);
        }
    }

    /// <summary>From where the fewest things hide him.</summary>
    private float FindWay(in CameraPose own)
    {
        float ahead = Angles3.From(own.Rotation).Y, best = ahead;
        int fewest = int.MaxValue;
        var scenery = Scenes.FindAll<MeshRenderer>();
        scenery.RemoveAll(thing => thing.Pass == DrawPass.Soft || thing.Mesh is null || shown.Exists(hero => IsPartOf(thing.Object, hero)));
        foreach (float aside in Ways)
        {
            var way = Frame(own, ahead + aside).Position - subject.Centre;
            float radius = subject.Size.Length() / 2, distance = way.Length() - radius;
            var from = subject.Centre + Vector3.Normalize(way) * radius;
            int hidden = distance > 0 && Physics.Raycast(from, way, out _, distance) ? 1 : 0;
            foreach (var thing in scenery)
                if (LineOfSight.IsCut(thing, from, subject.Centre + way)) hidden++;
            if (hidden < fewest) (fewest, best) = (hidden, ahead + aside);
        }

        return best;
    }

    private static bool IsPartOf(SceneObject part, SceneObject whole)
    {
        for (var at = part; at != null; at = at.Parent)
            if (ReferenceEquals(at, whole)) return true;
        return false;
    }

    /// <summary>The shot in which he fills the strip: never from further away than the game looks, where fog and walls may be.</summary>
    private CameraPose Frame(in CameraPose own, float from)
    {
        var size = subject.Size;
        float view = GameView.Height, share = MathF.Max(.1f, (free.To - free.From) / view) * Filled, wide = MathF.Max(size.X, size.Z);
        float height = MathF.Max(size.Y / share, (wide + 2 * Beside) / (FilledWidth * GameView.Width / view)),
            wanted = height / 2 / MathF.Tan(own.FieldOfView * MathF.PI / 360);
        float pitch = MathF.Min(Pitch, MathF.Max(0, Signed(Angles3.From(own.Rotation).X))),
            furthest = Vector3.Distance(own.Position, subject.Centre) - wide / 2;
        float distance = own.Height > 0 ? 2 * height
            : Math.Clamp(wanted, height / 2 / MathF.Tan(WidestLens * MathF.PI / 360), MathF.Max(furthest, height));
        var rotation = Angles3.ToRotation(pitch, from, 0);
        float up = ((free.From + free.To) / view - 1) * height / 2;
        return own with
        {
            Position = subject.Centre - Vector3.Transform(new(0, up, distance + wide / 2), rotation), Rotation = rotation,
            FieldOfView = MathF.Atan(height / 2 / distance) * 360 / MathF.PI, Height = own.Height > 0 ? height : 0,
        };
    }

    private static bool IsSeen(in CameraPose from, Vector3 place)
    {
        var seen = Vector3.Transform(place - from.Position, Quaternion.Inverse(from.Rotation));
        float half = from.Height > 0 ? from.Height / 2 : seen.Z * MathF.Tan(from.FieldOfView * MathF.PI / 360);
        return seen.Z > 0 && MathF.Abs(seen.Y) < half && MathF.Abs(seen.X) < half * GameView.Width / GameView.Height;
    }

    private static float Signed(float degrees) => degrees > 180 ? degrees - 360 : degrees;
}
