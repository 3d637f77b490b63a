namespace LumoGame;

public enum Direction { None, Up, Down, Left, Right, UpLeft, UpRight, DownLeft, DownRight }

public static partial class CUtility
{
    public static class Math
    {
        /// <summary>Degrees against the clock, 0 to the right.</summary>
        public static float Angle(Vector2 from, Vector2 to) =>
            float.RadiansToDegrees(MathF.Atan2(to.Y - from.Y, to.X - from.X));

        /// <summary>One of eight directions; the left one is as wide as two, at the cost of its neighbours.</summary>
        public static Direction GetDirection(Vector2 from, Vector2 to) => Angle(from, to) switch
        {
            < -135 or >= 135 => Direction.Left,
            < -112.5f => Direction.DownLeft,
            < -67.5f => Direction.Down,
            < -22.5f => Direction.DownRight,
            < 22.5f => Direction.Right,
            < 67.5f => Direction.UpRight,
            < 112.5f => Direction.Up,
            _ => Direction.UpLeft,
        };
    }
}
