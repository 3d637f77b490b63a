namespace LumoGame;

[StandsReady]
public static class Vector3Extension
{
    /// <summary>Whether two points differ by no more than that on each axis.</summary>
    public static bool isEqual(this Vector3 vector3, Vector3 target, float x, float y, float z) =>
        MathF.Abs(vector3.X - target.X) <= x && MathF.Abs(vector3.Y - target.Y) <= y
            && MathF.Abs(vector3.Z - target.Z) <= z;
}
