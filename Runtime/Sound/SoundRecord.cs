/*
 * A ring of fixed size: Add writes behind the newest sound, and the indexer counts from the
 * oldest, so reading stays in order after the ring wraps.
 */
namespace Quandrel.Runtime;

using System.Collections;

/// <summary>The sounds played last, oldest first: what tests and play-throughs hear.</summary>
public sealed class SoundRecord : IReadOnlyList<PlayedSound>
{
    public const int Capacity = 1024;

    private readonly PlayedSound[] sounds = new PlayedSound[Capacity];
    private int first;

    public int Count { get; private set; }

    public PlayedSound this[int index]
    {
        get
        {
            ArgumentOutOfRangeException.ThrowIfNegative(index);
            ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, Count);
            return sounds[(first + index) % Capacity];
        }
    }

    /// <summary>
    /// Leaves the start where it is, since both reading and adding count from there.
    /// </summary>
    public void Clear() => Count = 0;

    public IEnumerator<PlayedSound> GetEnumerator()
    {
        for (int i = 0; i < Count; i++) yield return this[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    internal void Add(in PlayedSound sound)
    {
        sounds[(first + Count) % Capacity] = sound;
        // When full, the write above fell on the oldest: with 1024 held and the start at 0, place
        // 0 is overwritten and the start becomes 1.
        if (Count < Capacity) Count++;
        else first = (first + 1) % Capacity;
    }
}
