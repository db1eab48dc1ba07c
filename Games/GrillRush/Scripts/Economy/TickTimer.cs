namespace Quandrel.GrillRush.Economy;

/// <summary>Gathers time towards an interval. What is left over when it is reached is dropped.</summary>
public struct TickTimer
{
    private TimeSpan _passedTime;

    public bool Tick(TimeSpan deltaTime, TimeSpan interval)
    {
        _passedTime += deltaTime;
        if (_passedTime < interval) return false;
        _passedTime = default;
        return true;
    }
}
