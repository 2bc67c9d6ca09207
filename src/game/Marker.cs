namespace Pellomar.Game; internal static class Marker;
