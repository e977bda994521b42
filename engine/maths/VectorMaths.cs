namespace Engine;

/// <summary>What vectors and quaternions lack for a left-handed world with +X right, +Y up and +Z forward; angles in degrees.</summary>
public static class VectorMaths
{
    /// <summary>Two vectors closer than this (squared) count as equal.</summary>
    public const float SameDistanceSquared = 1e-10f;

    extension(Vector2 v)
    {
        public Vector2 ClampLength(float max)
        {
            float squared = v.LengthSquared();
            return squared > max * max ? v * (max / MathF.Sqrt(squared)) : v;
        }

        public static Vector2 MoveTowards(Vector2 from, Vector2 to, float most) => from + (to - from).ClampLength(most);
    }

    extension(Vector3 v)
    {
        public static Vector3 Right => new(1, 0, 0);
        public static Vector3 Left => new(-1, 0, 0);
        public static Vector3 Up => new(0, 1, 0);
        public static Vector3 Down => new(0, -1, 0);
        public static Vector3 Forward => new(0, 0, 1);
        public static Vector3 Back => new(0, 0, -1);

        /// <summary>Length 1, or zero for a vector too short to have a direction.</summary>
        public Vector3 Normalized
        {
            get
            {
                float length = v.Length();
                return length > 1e-5f ? v / length : Vector3.Zero;
            }
        }

        /// <summary>Each part is a number, and not beyond all measure.</summary>
        public bool IsSound => float.IsFinite(v.LengthSquared());

        public bool Same(Vector3 other) => Vector3.DistanceSquared(v, other) < SameDistanceSquared;

        public Vector3 WithY(float y) => new(v.X, y, v.Z);

        public Vector3 ClampLength(float max)
        {
            float squared = v.LengthSquared();
            return squared > max * max ? v * (max / MathF.Sqrt(squared)) : v;
        }

        /// <summary>The part of the vector along a direction of any length.</summary>
        public Vector3 Along(Vector3 direction)
        {
            float squared = direction.LengthSquared();
            return squared < 1e-15f ? Vector3.Zero : direction * (Vector3.Dot(v, direction) / squared);
        }

        /// <summary>The part of the vector in the plane with this normal.</summary>
        public Vector3 OnPlane(Vector3 normal) => v - v.Along(normal);

        /// <summary>From 0 to 180.</summary>
        public static float Angle(Vector3 a, Vector3 b)
        {
            float lengths = MathF.Sqrt(a.LengthSquared() * b.LengthSquared());
            return lengths < 1e-15f ? 0 : MathF.Acos(Math.Clamp(Vector3.Dot(a, b) / lengths, -1, 1)) * Maths.Degrees;
        }

        /// <summary>From -180 to 180; positive turns clockwise seen along the axis, as yaw to the right does about +Y.</summary>
        public static float SignedAngle(Vector3 from, Vector3 to, Vector3 axis)
        {
            float angle = Vector3.Angle(from, to);
            return Vector3.Dot(axis, Vector3.Cross(from, to)) < 0 ? -angle : angle;
        }

        public static Vector3 MoveTowards(Vector3 from, Vector3 to, float most)
        {
            var way = to - from;
            float length = way.Length();
            return length <= most || length < 1e-9f ? to : from + way * (most / length);
        }

        /// <summary>A blend whose share is held between 0 and 1.</summary>
        public static Vector3 Blend(Vector3 a, Vector3 b, float share) => Vector3.Lerp(a, b, Math.Clamp(share, 0, 1));

        /// <summary>Turns a direction towards another by so many degrees at most, and its length by so much.</summary>
        public static Vector3 RotateTowards(Vector3 from, Vector3 to, float mostDegrees, float mostLength)
        {
            float fromLength = from.Length(), toLength = to.Length();
            if (fromLength < 1e-6f || toLength < 1e-6f) return Vector3.MoveTowards(from, to, mostLength);

            float angle = Vector3.Angle(from, to);
            float length = Maths.MoveTowards(fromLength, toLength, mostLength);
            if (angle < 1e-4f) return to / toLength * length;

            var axis = Vector3.Cross(from, to);
            if (axis.LengthSquared() < 1e-12f) axis = Vector3.Cross(from, MathF.Abs(from.Y) < .9f * fromLength ? Vector3.Up : Vector3.Right);
            return Quaternion.About(axis, MathF.Min(angle, mostDegrees)) * (from / fromLength) * length;
        }

        /// <summary>Follows a goal like a critically damped spring; reaches it in about the given time.</summary>
        public static Vector3 Smooth(Vector3 now, Vector3 goal, ref Vector3 speed, float smoothTime, float maxSpeed, float step)
        {
            float x = speed.X, y = speed.Y, z = speed.Z;
            var far = (now - goal).ClampLength(maxSpeed * MathF.Max(smoothTime, 1e-4f));
            goal = now - far;
            Vector3 result = new(
                Maths.Smooth(now.X, goal.X, ref x, smoothTime, float.PositiveInfinity, step),
                Maths.Smooth(now.Y, goal.Y, ref y, smoothTime, float.PositiveInfinity, step),
                Maths.Smooth(now.Z, goal.Z, ref z, smoothTime, float.PositiveInfinity, step));
            speed = new(x, y, z);
            return result;
        }

        public static Vector3 Smooth(Vector3 now, Vector3 goal, ref Vector3 speed, float smoothTime) =>
            Vector3.Smooth(now, goal, ref speed, smoothTime, float.PositiveInfinity, Time.FrameTime);
    }

    extension(Quaternion q)
    {
        /// <summary>It turns something: no part is missing, and they aren't all 0.</summary>
        public bool IsSound => q.LengthSquared() is > 1e-6f and < float.PositiveInfinity;

        public static Vector3 operator *(Quaternion rotation, Vector3 v) => Vector3.Transform(v, rotation);

        public Vector3 Right => Vector3.Transform(Vector3.UnitX, q);
        public Vector3 Up => Vector3.Transform(Vector3.UnitY, q);
        public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, q);

        public Quaternion Inverted => Quaternion.Conjugate(q);

        /// <summary>Pitch, yaw and roll from 0 to 360: turned by roll about Z first, then by pitch about X, then by yaw about Y.</summary>
        public Vector3 Angles
        {
            get
            {
                float sinPitch = Math.Clamp(2 * (q.W * q.X - q.Y * q.Z), -1, 1);
                float pitch, yaw, roll;
                if (MathF.Abs(sinPitch) > .99999f)
                {
                    pitch = MathF.CopySign(MathF.PI / 2, sinPitch);
                    yaw = 2 * MathF.Atan2(q.Y, q.W);
                    roll = 0;
                }
                else
                {
                    pitch = MathF.Asin(sinPitch);
                    yaw = MathF.Atan2(2 * (q.W * q.Y + q.X * q.Z), 1 - 2 * (q.X * q.X + q.Y * q.Y));
                    roll = MathF.Atan2(2 * (q.W * q.Z + q.X * q.Y), 1 - 2 * (q.X * q.X + q.Z * q.Z));
                }
                return new(Maths.Repeat(pitch * Maths.Degrees, 360), Maths.Repeat(yaw * Maths.Degrees, 360), Maths.Repeat(roll * Maths.Degrees, 360));
            }
        }

        public static Quaternion Euler(float pitch, float yaw, float roll) =>
            Quaternion.CreateFromYawPitchRoll(yaw * Maths.Radians, pitch * Maths.Radians, roll * Maths.Radians);

        public static Quaternion Euler(Vector3 angles) => Quaternion.Euler(angles.X, angles.Y, angles.Z);

        public static Quaternion About(Vector3 axis, float degrees)
        {
            float length = axis.Length();
            return length < 1e-9f ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(axis / length, degrees * Maths.Radians);
        }

        /// <summary>Faces a direction; identity when the direction is zero.</summary>
        public static Quaternion Look(Vector3 forward, Vector3 up)
        {
            float length = forward.Length();
            if (length < 1e-6f) return Quaternion.Identity;

            forward /= length;
            var right = Vector3.Cross(up, forward);
            if (right.LengthSquared() < 1e-10f) return Quaternion.Between(Vector3.UnitZ, forward);

            right = Vector3.Normalize(right);
            up = Vector3.Cross(forward, right);
            return Quaternion.CreateFromRotationMatrix(new(
                right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, 0, 0, 0, 1));
        }

        public static Quaternion Look(Vector3 forward) => Quaternion.Look(forward, Vector3.UnitY);

        /// <summary>The shortest turn from one direction to another.</summary>
        public static Quaternion Between(Vector3 from, Vector3 to)
        {
            from = from.Normalized;
            to = to.Normalized;
            float dot = Vector3.Dot(from, to);
            if (dot < -.99999f)
            {
                var axis = Vector3.Cross(Vector3.UnitX, from);
                if (axis.LengthSquared() < 1e-4f) axis = Vector3.Cross(Vector3.UnitY, from);
                return Quaternion.CreateFromAxisAngle(Vector3.Normalize(axis), MathF.PI);
            }
            return Quaternion.Normalize(new(Vector3.Cross(from, to), 1 + dot));
        }

        /// <summary>The angle between two rotations, from 0 to 180.</summary>
        public static float Angle(Quaternion a, Quaternion b)
        {
            float dot = MathF.Min(MathF.Abs(Quaternion.Dot(a, b)), 1);
            return dot > .999999f ? 0 : 2 * MathF.Acos(dot) * Maths.Degrees;
        }

        public static Quaternion RotateTowards(Quaternion from, Quaternion to, float mostDegrees)
        {
            float angle = Quaternion.Angle(from, to);
            return angle <= mostDegrees ? to : Quaternion.Slerp(from, to, mostDegrees / angle);
        }

        /// <summary>A turn between two rotations whose share is held between 0 and 1.</summary>
        public static Quaternion Blend(Quaternion a, Quaternion b, float share) => Quaternion.Slerp(a, b, Math.Clamp(share, 0, 1));
    }
}
