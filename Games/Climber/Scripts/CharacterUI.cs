/*
 * Binds a name label to one climber: SetUp, which Climber calls from Activate, switches it on and
 * makes its place follow the climber's Figure.
 */
using System.Numerics;
using Quandrel.Runtime;

/// <summary>A name that stays over its climber.</summary>
public sealed class CharacterUI : Component
{
    public Climber? MyClimber;
    public Vector3 _offset;
    public required Label _name;
    public required StickTo _place;

    public void SetUp(Climber climber)
    {
        Object.SetActive(true);
        MyClimber = climber;
        _name.Text = climber.ClimberName;
        (_place.Target, _place.Offset) = (climber.Figure, _offset);
    }
}
