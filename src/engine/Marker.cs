namespace Pellomar.Engine; internal static class Marker;
