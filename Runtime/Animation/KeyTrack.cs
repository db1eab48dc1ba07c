/*
 * Moves one value of one part through keys sorted by moment, mixing neighbours with an ease. A
 * Bound finds its target in Attach and notes the value it has then; Show writes the value for the
 * present share, and Release writes the noted one back. Glide is not used, so the value takes
 * effect at once even when a clip fades in.
 */
namespace Quandrel.Runtime;

/// <summary>One value of one part, given at some moments.</summary>
internal sealed class KeyTrack<TTarget, T>(
    string part, ValueKind<T> kind, Func<SceneObject, TTarget?> find, Func<TTarget, T>? read, Action<TTarget, T> write,
    (float At, T To)[] keys, Ease ease) : Track where TTarget : class
{
    private readonly (float At, T To)[] keys = keys.Length == 0 ? throw new ArgumentException($"The track of \"{part}\" has no keys.")
        : [.. keys.OrderBy(key => key.At)];

    public override BoundTrack Bind() => new Bound(this);

    private T At(float share)
    {
        if (share <= keys[0].At) return keys[0].To;
        // Steps past a key at share itself, so the later of two keys at one moment wins and the
        // divisor below is above zero. With keys at 0, .5 and 1, share .75 mixes the last two from
        // .5.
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
            // The root keeps what the clip gave it, and without a reader there is no noted value
            // to write.
            if (!isRoot && target is not null && item != null && track.Read is not null) track.Write(target, rest);
        }
    }

    private string Part => part;
    private Func<SceneObject, TTarget?> Find => find;
    private Func<TTarget, T>? Read => read;
    private Action<TTarget, T> Write => write;
}
