// The namespaces that GlobalUsings imports exist from the first day.
namespace LumoGame { }
namespace MatchGame.Common { }
namespace MatchGame.Core { }
namespace MatchGame.Scenes { }
namespace MatchGame.UI { }
