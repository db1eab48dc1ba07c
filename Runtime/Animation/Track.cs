namespace Quandrel.Runtime;

using System.Numerics;

/// <summary>What a clip does to one part, or to several by one formula.</summary>
internal abstract class Track
{
    /// <summary>The track on one object's parts.</summary>
    public abstract BoundTrack Bind();

    protected static SceneObject? FindPart(SceneObject root, string part) =>
        part.Length == 0 ? root : part.Contains('/') ? root.Find(part) : root.FindDeep(part);
}

/// <summary>A track that knows its parts on one object.</summary>
internal abstract class BoundTrack
{
    /// <summary>Finds the parts that are missing or were destroyed, and remembers how they stand.</summary>
    public abstract void Attach(SceneObject root);

    /// <summary>Notes the pose before another clip lets go of it, to glide over from there.</summary>
    public virtual void Remember(SceneObject root) { }

    /// <param name="glide">How much of the new pose shows already, 0 to 1.</param>
    public abstract void Show(float share, float seconds, float glide);

    /// <summary>Puts the parts back to how they stood. The object itself stays: it belongs to the game.</summary>
    public abstract void Release();
}

/// <summary>One value of one part, given at some moments.</summary>
internal sealed class KeyTrack<TTarget, T>(string part, ValueKind<T> kind, Func<SceneObject, TTarget?> find, Func<TTarget, T>? read, Action<TTarget, T> write,
    (float At, T To)[] keys, Ease ease) : Track where TTarget : class
{
    private readonly (float At, T To)[] keys = keys.Length == 0 ? throw new ArgumentException($"The track of \"{part}\" has no keys.") : [.. keys.OrderBy(key => key.At)];

    public override BoundTrack Bind() => new Bound(this);

    private T At(float share)
    {
        if (share <= keys[0].At) return keys[0].To;
        int i = 1;
        while (i < keys.Length && keys[i].At <= share) i++;
        if (i == keys.Length) return keys[^1].To;
        var (from, to) = (keys[i - 1], keys[i]);
        return kind.Mix(from.To, to.To, ease.At((share - from.At) / (to.At - from.At)));
    }

    private sealed class Bound(KeyTrack<TTarget, T> track) : BoundTrack
    {
        private SceneObject? item;
        private TTarget? target;
        private T rest = default!;

        private readonly bool isRoot = track.Part.Length == 0;

        public override void Attach(SceneObject root)
        {
            if (item == null || !target.IsAlive())
            {
                item = FindPart(root, track.Part);
                target = item == null ? null : track.Find(item);
            }

            if (target is not null && track.Read is { } read) rest = read(target);
        }

        public override void Show(float share, float seconds, float glide)
        {
            if (target is not null && item != null) track.Write(target, track.At(share));
        }

        public override void Release()
        {
            if (!isRoot && target is not null && item != null && track.Read is not null) track.Write(target, rest);
        }
    }

    private string Part => part;
    private Func<SceneObject, TTarget?> Find => find;
    private Func<TTarget, T>? Read => read;
    private Action<TTarget, T> Write => write;
}

/// <summary>Several parts that one formula moves.</summary>
internal sealed class FormulaTrack(string[] parts, PoseFormula formula) : Track
{
    public override BoundTrack Bind() => new Bound(parts, formula);

    private sealed class Bound(string[] parts, PoseFormula formula) : BoundTrack
    {
        private readonly Transform[] targets = new Transform[parts.Length];
        private readonly (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] rests = new (Vector3, Quaternion, Vector3)[parts.Length];
        private readonly (Vector3 Position, Quaternion Rotation, Vector3 Scale)[] before = new (Vector3, Quaternion, Vector3)[parts.Length];

        public override void Remember(SceneObject root)
        {
            Find(root);
            Note(before);
        }

        public override void Attach(SceneObject root)
        {
            Find(root);
            Note(rests);
        }

        private void Note((Vector3, Quaternion, Vector3)[] pose)
        {
            for (int i = 0; i < targets.Length; i++) pose[i] = (targets[i].LocalPosition, targets[i].LocalRotation, targets[i].LocalScale);
        }

        private void Find(SceneObject root)
        {
            for (int i = 0; i < parts.Length; i++)
            {
                // A missing part is played by a stand-in that nobody sees, so that formulas need no tests.
                if (targets[i] is null || targets[i].Object == null || targets[i].Object.Scene is null)
                    targets[i] = (FindPart(root, parts[i]) ?? new SceneObject(parts[i])).Transform;
            }
        }

        public override void Show(float share, float seconds, float glide)
        {
            if (glide >= 1)
            {
                formula(targets, seconds);
                return;
            }

            // From the rest pose, since a formula may leave some parts alone.
            Release();
            formula(targets, seconds);
            glide = glide * glide * (3 - 2 * glide);
            for (int i = 0; i < parts.Length; i++)
            {
                if (parts[i].Length == 0) continue;
                var (target, from) = (targets[i], before[i]);
                target.LocalPosition = Vector3.Lerp(from.Position, target.LocalPosition, glide);
                target.LocalRotation = Quaternion.Slerp(from.Rotation, target.LocalRotation, glide);
                target.LocalScale = Vector3.Lerp(from.Scale, target.LocalScale, glide);
            }
        }

        public override void Release()
        {
            for (int i = 0; i < parts.Length; i++)
                if (parts[i].Length > 0) (targets[i].LocalPosition, targets[i].LocalRotation, targets[i].LocalScale) = rests[i];
        }
    }
}
