like Custom/role with _GLOWS
