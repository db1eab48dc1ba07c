namespace Quandrel.Application.Sounds;

/// <summary>A part of a screen that makes sounds; it is handed the service when the screen runs.</summary>
public interface ISoundGenerator
{
    void Setup(ISoundsController soundsController);
}
