namespace Quandrel.Application.TargetFrameRate;

/// <summary>A request for a frame rate; it holds until disposed.</summary>
public interface ITargetFrameRateHandle : IDisposable
{
    FrameRate FrameRate { get; }
}
