using Pellomar.Game.Models;

namespace Pellomar.Game.Web;

/// <summary>A clan event as it has arrived.</summary>
internal sealed record ClanEvent(JsonMap? Data, string Raw)
{
    public ServiceStatus Status => ModelPrincipal.GetStatus(Data);

    public JsonMap? Room => Data.GetDictionary(ClanEvents.Room);
}
