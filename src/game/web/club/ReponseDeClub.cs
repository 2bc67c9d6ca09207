using Pellomar.Game.Models;

namespace Pellomar.Game.Web;

/// <summary>A clan event as it has arrived.</summary>
internal sealed record ReponseDeClub(JsonMap? Datas, string Brut)
{
    public ServiceStatus Statut => ModelPrincipal.GetStatus(Datas);

    public JsonMap? Salon => Datas.GetDictionary(ClanEvents.Room);
}
