namespace Quandrel.Shared.Legacy;

/// <summary>The screens of the older home, which make room for others.</summary>
public interface IHomeCanvas
{
    void FadeOffCanvas(float time);

    void FadeInCanvas(float time);
}
