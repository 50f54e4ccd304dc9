using System.Text.Json;
using Engine;

public sealed partial class SkillCameraAnimData
{
    /// <summary>One movement of the camera. Times are seconds from the beginning of the whole move.</summary>
    public sealed class Stage
    {
        public enum TYPE
        {
            MOVE,
            ZOOM,
            SHOCK,
            BACK,
        }

        public TYPE tp { get; private init; }

        public float tmStart { get; private init; }

        public float duration { get; private init; }

        public float blendStart { get; private init; }

        public float blendDuration { get; private init; }

        public string? posCurveName { get; private init; }

        public string? zCurveName { get; private init; }

        public string? fovCurveName { get; private init; }

        /// <summary>How a move, a push or the way back goes on between 0 and 1; null = evenly.</summary>
        public Curve? posCurve { get; private init; }

        public Curve? zCurve { get; private init; }

        /// <summary>Authors may name a curve and an offset for the field of view, which never moves.</summary>
        public Curve? fovCurve { get; private init; }

        public float fovOff { get; private init; }

        /// <summary>Keeps to the unit while that moves.</summary>
        public bool followPos { get; private init; }

        /// <summary>Also follows the unit's height.</summary>
        public bool followY { get; private init; }

        /// <summary>By which share of its distance the camera comes nearer, or how far a push goes.</summary>
        public float zOff { get; private init; }

        /// <summary>How much of the way a move goes.</summary>
        public float scale { get; private init; } = 1;

        /// <summary>Every key must be there.</summary>
        internal static Stage FromJson(JsonElement d, TYPE tp)
        {
            var (position, zoom, view) = (Text("pc"), Text("zc"), Text("fc"));
            return new Stage
            {
                tp = tp,
                posCurveName = position,
                zCurveName = zoom,
                fovCurveName = view,
                posCurve = getByName(position),
                zCurve = getByName(zoom),
                fovCurve = getByName(view),
                fovOff = Decimal("f") ?? 0,
                tmStart = Needed("t"),
                duration = Needed("d"),
                blendStart = Decimal("bs") ?? 0,
                blendDuration = Decimal("bs") == null ? 0 : Needed("bd"),
                followPos = Flag("fp"),
                followY = Flag("fy"),
                zOff = Decimal("z") ?? 0,
                scale = Decimal("sc") ?? 1,
            };

            float Needed(string key) => Decimal(key) ?? throw new FormatException($"\"{key}\" is null");

            float? Decimal(string key)
            {
                var value = d.GetProperty(key);
                if (value.ValueKind == JsonValueKind.Null) return null;
                var number = value.GetSingle();
                return value.GetRawText().AsSpan().ContainsAny('.', 'e', 'E') ? number : throw new FormatException($"\"{key}\" has no fraction");
            }

            string? Text(string key) => d.GetProperty(key).GetString();

            bool Flag(string key) => d.GetProperty(key) is { ValueKind: not JsonValueKind.Null } flag && flag.GetInt32() == 1;
        }
    }
}
