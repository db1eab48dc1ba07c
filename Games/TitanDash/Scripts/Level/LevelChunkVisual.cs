namespace Quandrel.TitanDash;

using Quandrel.Runtime;
using static TitanDashStatic;

/// <summary>A stretch of road that levels are drawn from: where it fits, and how much it makes of a runner.</summary>
public sealed class LevelChunkVisual : Component
{
    public Chunk _chunkType;

    /// <summary>The colour with which the runner must come, or any, and the one with which he leaves.</summary>
    public Color _startColor, _endColor;

    /// <summary>What one who runs with care gains; together they are the size of the level's titan.</summary>
    public int _sizeIncreaseInChunk;

    public Chunk ChunkType => _chunkType;
    public Color StartColor => _startColor;
    public Color EndColor => _endColor;
    public int SizeIncreaseInChunk => _sizeIncreaseInChunk;

    /// <summary>For those who build levels.</summary>
    public void EDITOR_SetColors(Color startColor, Color endColor) => (_startColor, _endColor) = (startColor, endColor);
}
